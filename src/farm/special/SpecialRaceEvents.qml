import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// A SpecialRaceEventView.
WidgetView {
    id: root

    readonly property Columns table: Columns {
        width: root.width
        all: [{ width: 56 }, { title: "No.", width: 120 }, { title: "Opened" }, { title: "Ended" },
              { title: "In the farm", width: 220, align: Text.AlignRight }, { title: "Selected", width: 220, align: Text.AlignRight },
              { title: "Races", width: 220, align: Text.AlignRight }, { width: 120 }]
    }

    FilterBar { id: tools; trailing: GameDropDown { width: 350; control: root.parts._sortEvent } }
    TableHeading { id: heading; bare: list.bare; anchors.top: tools.bottom; columns: root.table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.parts.list
        emptyIcon: "ui/trophy"
        emptyText: "No event has been held yet"
        delegate: Surface {
            button: cell.btnClick

            Icon { x: Theme.gap; anchors.verticalCenter: parent.verticalCenter; name: "status/RESULT"; size: 56 }
            TableText { columns: root.table; column: 1; control: cell.txtNo; baseColour: Theme.gold; font.weight: Font.Bold }
            TableText { columns: root.table; column: 2; control: cell.txtEventOpen; baseSize: Theme.smallSize }
            TableText { columns: root.table; column: 3; control: cell.txtEventEnd; baseSize: Theme.smallSize }
            TableText { columns: root.table; column: 4; control: cell.txtTotalHorse; font.weight: Font.DemiBold }
            TableText { columns: root.table; column: 5; control: cell.txtSelectedHorse; font.weight: Font.DemiBold }
            TableText { columns: root.table; column: 6; control: cell.txtTotalRace; font.weight: Font.DemiBold }
            Icon { anchors { right: parent.right; margins: Theme.gap; verticalCenter: parent.verticalCenter } name: "ui/arrow_right"; opacity: 0.5 }
        }
    }
}
