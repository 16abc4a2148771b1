import QtQuick
import QtQuick.Controls.Basic
import Trovenna.controls
import Trovenna.view

// A month with a day to choose.
Item {
    id: root

    required property QtObject control
    readonly property var language: Qt.locale("en_US")
    readonly property int cell: 94

    implicitWidth: cell * 7
    implicitHeight: content.height
    opacity: control.interactable ? 1 : 0.45

    component Turner: Item {
        id: turner
        property int months
        property alias icon: picture.source
        width: Theme.touch
        height: Theme.touch
        Rectangle {
            anchors.fill: parent
            radius: Theme.radius
            color: area.pressed ? Theme.line : Theme.raised
        }
        Image { id: picture; anchors.centerIn: parent; sourceSize: Qt.size(48, 48) }
        TapArea { id: area; anchors.fill: parent; onClicked: root.control.Turn(turner.months) }
    }

    Column {
        id: content

        Item {
            width: root.width
            height: Theme.touch
            Turner { months: -1; icon: "qrc:/assets/icons/ui/arrow_left.png" }
            Label {
                anchors.centerIn: parent
                text: root.language.standaloneMonthName(root.control.month - 1) + " " + root.control.year
                color: Theme.text
                font { pixelSize: Theme.textSize; weight: Font.DemiBold }
            }
            Turner { months: 1; icon: "qrc:/assets/icons/ui/arrow_right.png"; anchors.right: parent.right }
        }
        DayOfWeekRow {
            width: root.width
            locale: root.language
            spacing: 0
            delegate: Label {
                required property string shortName
                text: shortName
                horizontalAlignment: Text.AlignHCenter
            }
        }
        MonthGrid {
            width: root.width
            height: root.cell * 6
            locale: root.language
            month: root.control.month - 1
            year: root.control.year
            spacing: 0
            delegate: Item {
                id: day
                required property var model
                readonly property bool ownMonth: model.month === root.control.month - 1
                readonly property bool chosen: ownMonth && root.control.selectedDay === model.day
                opacity: ownMonth ? 1 : 0  // a hidden day would give up its place
                enabled: ownMonth

                Rectangle {
                    anchors { fill: parent; margins: 6 }
                    radius: width / 2
                    color: day.chosen ? Theme.gold : area.pressed ? Theme.raised : "transparent"
                    border { width: day.model.today ? 3 : 0; color: Theme.gold }
                }
                Label {
                    anchors.centerIn: parent
                    text: day.model.day
                    color: day.chosen ? Theme.goldInk : Theme.text
                    font.pixelSize: Theme.textSize
                }
                TapArea {
                    id: area
                    anchors.fill: parent
                    onClicked: root.control.Choose(day.model.year, day.model.month + 1, day.model.day)
                }
            }
        }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
