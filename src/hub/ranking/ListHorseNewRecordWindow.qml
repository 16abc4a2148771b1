import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

MenuWindow {
    id: root

    readonly property Columns table: Columns {
        width: root.body.width
        all: [{ title: "Rank", width: 120, align: Text.AlignHCenter }, { title: "Horse", width: 92 }, {},
              { title: "Class", width: 110, align: Text.AlignHCenter }, { title: "Field", width: 110 },
              { title: "Distance", width: 150, align: Text.AlignRight }, { title: "Time", width: 240, align: Text.AlignRight },
              { title: "Date", width: 320, align: Text.AlignRight }]
    }

    back: screen._btnBack
    fixedTitle: "NEW RECORDS"

    FilterBar {
        id: filters
        Segments { control: root.screen.region; width: 520 }
        trailing: [
            GameDropDown { control: root.screen._dropdownClass; width: 320 },
            GameDropDown { control: root.screen._dropdownFieldType; width: 320 },
            GameDropDown { control: root.screen._dropdownDistance; width: 320 }
        ]
    }
    TableHeading { id: heading; bare: root.screen._goNoData.shown || root.screen.btnRetry.shown; anchors.top: filters.bottom; columns: root.table }
    GameList {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen.records
        delegate: RankedRow {
            columns: root.table
            place: cell.place
            button: cell.m_btnShowOwnerInfo

            TableCell { columns: root.table; column: 1; Portrait { anchors.centerIn: parent; width: 92; control: cell.imgHorse } }
            TableCell {
                columns: root.table
                column: 2
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width
                    spacing: 4
                    GameText { control: cell.txtName; width: parent.width; font.weight: Font.DemiBold }
                    Row {
                        spacing: Theme.gap / 3
                        GameImage { width: 38; height: 38; control: cell.imgFlag }
                        GameImage { width: 38; height: 38; control: cell.imgGender }
                        GameText { height: 38; control: cell.txtOwner; baseSize: Theme.smallSize; baseColour: Theme.muted }
                    }
                }
            }
            TableCell { columns: root.table; column: 3; ClassBadge { anchors.centerIn: parent; control: cell.racingClass } }
            TableText { columns: root.table; column: 4; control: cell.txtField }
            TableText { columns: root.table; column: 5; control: cell.txtDistance }
            TableText { columns: root.table; column: 6; control: cell.txtTime; baseSize: Theme.titleSize; baseColour: Theme.gold; font.family: Theme.titleFont }
            TableText { columns: root.table; column: 7; control: cell.txtDate; baseSize: Theme.smallSize; baseColour: Theme.muted }
        }
    }
    LoadFailure { anchors.centerIn: list; retry: root.screen.btnRetry; text: "The records could not be loaded" }
    WidgetView {
        anchors.fill: list
        control: root.screen._goNoData
        Notice {
            readonly property var choices: [root.screen._dropdownClass, root.screen._dropdownFieldType, root.screen._dropdownDistance]
            readonly property bool narrowed: choices.some(choice => choice.value > 0)
            anchors.centerIn: parent
            icon: "ui/clock"
            text: "No record has been set here yet" + (narrowed ? "\nThe choices above leave others out." : "")
        }
    }
}
