import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root

    back: screen.btnBack
    fixedTitle: "A table"
    tabs: Tabs { control: root.screen.tabs }
    tools: [
        CoinAmount { anchors.verticalCenter: parent.verticalCenter; control: root.screen.txtBalance; currency: "ORVA_NEW"; framed: true },
        GameButton { control: root.screen.btnSearch; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }
    ]

    property Columns table: Columns {
        width: root.body.width
        all: [{ width: 88 }, { title: "Horse" }, { title: "Class", width: 100, align: Text.AlignHCenter }, { title: "Type", width: 150 },
              { title: "Factors", width: 512 }, { title: "Career", width: 180 }, { title: "Prize", width: 220, align: Text.AlignRight }]
    }

    FilterBar {
        id: filters
        Segments { control: root.screen.classes }
        trailing: GameDropDown { control: root.screen.region }
    }
    TableHeading { id: heading; anchors { top: filters.bottom; topMargin: Theme.gap / 2 } columns: root.table }
    PagedListView {
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen.horses
        emptyText: "No horses"
        delegate: Surface {
            own: cell.txtName.text.includes("Sakura")
            TableCell { columns: root.table; column: 0; Portrait { anchors.centerIn: parent; width: 84; control: cell.imgHorse } }
            TableText { columns: root.table; column: 1; control: cell.txtName; font.weight: Font.DemiBold }
            TableCell { columns: root.table; column: 2; ClassBadge { anchors.centerIn: parent; control: cell.badge } }
            TableCell { columns: root.table; column: 3; RaceTypeTag { anchors.verticalCenter: parent.verticalCenter; control: cell.tag } }
            TableCell { columns: root.table; column: 4; RaceFactors { anchors.centerIn: parent; control: cell.factors } }
            TableText { columns: root.table; column: 5; control: cell.txtCareer }
            TableText { columns: root.table; column: 6; control: cell.txtPrize }
        }
    }
    RaceFilterPanelView { parent: root; control: root.screen.filter }
}
