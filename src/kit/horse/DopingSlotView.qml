import QtQuick
import Trovenna.controls
import Trovenna.kit

// A ButtonAddDoping.
WidgetView {
    id: root

    readonly property bool usable: parts.btnClick.interactable
    readonly property bool filled: parts.objContent.shown

    implicitWidth: usable || filled ? 90 : 40
    implicitHeight: 90

    Rectangle {  // a slot that can't be used
        anchors.centerIn: parent
        visible: !root.usable && !root.filled
        width: 16
        height: 16
        radius: 8
        color: Theme.line
    }
    Rectangle {
        anchors { fill: parent; margins: 6 }
        visible: root.usable || root.filled
        radius: 14
        color: tap.pressed ? Theme.line : Theme.night
        border { width: 2; color: root.usable ? Theme.gold : Theme.line }

        Icon { anchors.centerIn: parent; visible: !root.filled; name: "ui/plus"; size: 40 }
        WidgetView {
            anchors { fill: parent; margins: 4 }
            control: root.parts.objContent
            GameImage { anchors.fill: parent; control: root.parts.iconDoping; placeholder: "qrc:/assets/icons/booster/DOPING.png" }
            GameText {
                anchors { right: parent.right; bottom: parent.bottom; rightMargin: 3 }
                control: root.parts.txtAmount
                baseSize: Theme.captionSize
                font.weight: Font.Bold
                style: Text.Outline
                styleColor: Theme.night
            }
        }
    }
    Tap { id: tap; control: root.parts.btnClick }
}
