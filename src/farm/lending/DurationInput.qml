import QtQuick
import Trovenna.controls
import Trovenna.kit

// A LendingInputDurationElement: the tick beside the days, and the price, if it has one, below them.
WidgetView {
    id: root

    implicitWidth: 364
    implicitHeight: column.height

    Rectangle { anchors.fill: parent; radius: Theme.radius; color: root.parts.tgDuration.on ? Theme.raised : Theme.row }
    Column {
        id: column
        width: parent.width

        Item {
            width: parent.width
            height: Theme.touch

            GameToggle { id: mark; x: 12; width: 78; control: root.parts.tgDuration }
            GameInput {
                anchors { left: mark.right; right: parent.right }
                control: root.parts.inputDay
                tick: root.parts.tgDuration
                rightInset: 92

                GameText {
                    anchors { right: parent.right; rightMargin: Theme.gap * 2 / 3 }
                    height: parent.height
                    control: root.parts.txtDay
                    baseColour: Theme.muted
                    baseSize: Theme.smallSize
                }
            }
        }
        GameInput {
            width: parent.width
            control: root.parts.inputPrice
            tick: root.parts.tgDuration
            rightInset: 72

            GameText {
                anchors { right: parent.right; rightMargin: Theme.gap * 2 / 3 }
                height: parent.height
                control: root.parts.txtPrice
                baseColour: Theme.muted
                baseSize: Theme.smallSize
            }
            Icon {
                anchors { right: parent.right; rightMargin: Theme.gap / 2; verticalCenter: parent.verticalCenter }
                visible: !root.parts.txtPrice.shown
                name: "currency/ORVA_NEW"
                size: 44
            }
        }
    }
}
