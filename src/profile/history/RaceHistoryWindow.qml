import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

MenuWindow {
    id: root

    readonly property Columns table: Columns {
        width: root.body.width
        all: [{ title: "Place", width: 110, align: Text.AlignHCenter }, { title: "Race" }, { title: "Course", width: 190 },
              { title: "Class", width: 100, align: Text.AlignHCenter }, { title: "Field", width: 100 },
              { title: "Distance", width: 150, align: Text.AlignRight }, { title: "Entry", width: 150, align: Text.AlignRight },
              { title: "Prize pool", width: 190, align: Text.AlignRight }, { title: "Conditions", width: 232, align: Text.AlignHCenter }]
    }

    back: screen.btnBack
    fixedTitle: "RACE HISTORY"
    tools: GameButton { control: root.screen.btnFilter; label: root.screen.txtFilterValue; icon: "qrc:/assets/icons/ui/filter.png"; kind: "other" }

    TableHeading { id: heading; bare: list.bare; columns: root.table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen.history
        emptyIcon: "ui/finish"
        emptyText: root.screen.history.narrowed ? `No races under "${root.screen.txtFilterValue.text}"` : "No races yet"
        delegate: Surface {
            id: row
            readonly property int place: parseInt(cell.txtPosition.text) || 0

            selected: place === 1
            TableText {
                columns: root.table
                column: 0
                control: cell.txtPosition
                baseSize: row.place <= 3 ? Theme.titleSize : Theme.headSize
                font.family: Theme.titleFont
            }
            TableCell {
                columns: root.table
                column: 1
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width
                    GameText { width: parent.width; control: cell.txtRaceName; baseSize: Theme.rowSize; font.weight: Font.DemiBold }
                    GameText { control: cell.txtDate; baseSize: Theme.captionSize; baseColour: Theme.muted }
                }
            }
            TableCell { columns: root.table; column: 2; CourseLabel { control: cell.imgCourse; label: cell.txtCourse } }
            TableCell { columns: root.table; column: 3; ClassBadge { anchors.centerIn: parent; control: cell.racingClass } }
            TableText { columns: root.table; column: 4; control: cell.txtFieldType; font.weight: Font.DemiBold }
            TableText { columns: root.table; column: 5; control: cell.txtDistance; font.weight: Font.DemiBold }
            TableText { columns: root.table; column: 6; control: cell.txtEntryFee }
            TableText { columns: root.table; column: 7; control: cell.txtPrize; baseColour: Theme.gold }
            TableCell { columns: root.table; column: 8; RaceFactors { anchors.centerIn: parent; control: cell.conditions; columns: 4; size: 52 } }
        }
    }
    RaceFilterPanelView { parent: root; control: root.screen.filter }
}
