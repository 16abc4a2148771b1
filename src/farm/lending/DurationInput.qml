import QtQuick
import Trovenna.controls
import Trovenna.kit

// A LendingInputDurationElement: the tick, the days and the price, if it has one, side by side.
WidgetView {
    id: root

    // A field is never empty, so what the player types takes the place of its number.
    component NumberField: GameInput {
        leftInset: 12
        onTypingChanged: if (typing) Qt.callLater(beginTyping)
    }

    implicitWidth: 364
    implicitHeight: Theme.touch

    Rectangle { anchors.fill: parent; radius: Theme.radius; color: root.parts.tgDuration.on ? Theme.raised : Theme.row }
    GameToggle { id: tick; x: 12; width: 58; control: root.parts.tgDuration }
    NumberField {
        id: days
        anchors.left: tick.right
        width: root.parts.inputPrice.shown ? 140 : root.width - x
        control: root.parts.inputDay
        rightInset: 62

        GameText {
            anchors { right: parent.right; rightMargin: 10 }
            height: parent.height
            control: root.parts.txtDay
            baseColour: Theme.muted
            baseSize: Theme.captionSize - 2
        }
    }
    NumberField {
        anchors { left: days.right; right: parent.right; leftMargin: 4 }
        control: root.parts.inputPrice
        rightInset: 46

        GameText {
            anchors { right: parent.right; rightMargin: 14 }
            height: parent.height
            control: root.parts.txtPrice
            baseColour: Theme.muted
            baseSize: Theme.smallSize
        }
        Icon {
            anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
            visible: !root.parts.txtPrice.shown
            name: "currency/ORVA_NEW"
            size: 36
        }
    }
    Tap { control: root.parts.tgDuration; enabled: !control.on }  // the locked fields tick the row, too
}
