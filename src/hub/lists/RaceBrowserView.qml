import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

// A RaceBrowser: the class buttons and the switch over the table of races.
Item {
    id: root

    required property QtObject control
    property alias emptyText: list.emptyText
    property alias choices: right.data  // the window's own, beside the switch

    readonly property Columns table: Columns {
        width: root.width
        all: [{ title: "Race", width: 160 }, {}, { title: "Type", width: 140, align: Text.AlignHCenter },
              { title: "Factors", width: 300 }, { title: "Entry", width: 170, align: Text.AlignRight },
              { title: "Prize", width: 230, align: Text.AlignRight }, { title: "Status", width: 250, align: Text.AlignHCenter }]
    }

    FilterBar {
        id: filters
        Segments { control: root.control.parts.classes; width: Math.min(1400, root.width - right.width - Theme.gap * 1.5) }
        trailing: Row {
            id: right
            spacing: Theme.gap
            GameToggle { control: root.control.parts.freeRace; kind: "switch"; text: "Free" }
        }
    }
    TableHeading { id: heading; bare: list.bare; anchors.top: filters.bottom; columns: root.table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.control
        emptyIcon: "ui/finish"
        emptyText: "No races found"
        delegate: RaceListRow { race: cell; columns: root.table }
    }
}
