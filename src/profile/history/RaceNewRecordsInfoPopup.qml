import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

PopupView {
    id: root

    readonly property Columns table: Columns {
        width: root.panelWidth - Theme.margin * 2
        all: [{ title: "Race" }, { title: "Course", width: 190 }, { title: "Class", width: 100, align: Text.AlignHCenter },
              { title: "Field", width: 100 }, { title: "Distance", width: 150, align: Text.AlignRight },
              { title: "Time", width: 220, align: Text.AlignRight }, { title: "Date", width: 320, align: Text.AlignRight }]
    }

    fixedTitle: "NEW RECORDS"
    panelWidth: 1760
    bodySpacing: 0

    TableHeading {
        bare: list.bare
        columns: root.table
        GameButton {
            x: parent.width - width + Theme.gap
            y: -height - Theme.gap
            control: root.screen.btnClose
            icon: "qrc:/assets/icons/ui/close.png"
            kind: "quiet"
        }
    }
    PagedListView {
        id: list
        width: parent.width
        height: 730
        control: root.screen.records
        emptyIcon: "ui/trophy"
        emptyText: "This horse holds no record yet"
        delegate: Surface {
            TableText { columns: root.table; column: 0; control: cell.txtRaceName; font.weight: Font.DemiBold }
            TableCell { columns: root.table; column: 1; CourseLabel { control: cell.imgCourse; label: cell.txtCourse } }
            TableCell { columns: root.table; column: 2; ClassBadge { anchors.centerIn: parent; control: cell.racingClass } }
            TableText { columns: root.table; column: 3; control: cell.txtField }
            TableText { columns: root.table; column: 4; control: cell.txtDistance }
            TableText {
                columns: root.table
                column: 5
                control: cell.txtRecordTime
                baseSize: Theme.titleSize
                baseColour: Theme.gold
                font.family: Theme.titleFont
            }
            TableText { columns: root.table; column: 6; control: cell.txtRecordDate; baseSize: Theme.smallSize; baseColour: Theme.muted }
        }
    }
}
