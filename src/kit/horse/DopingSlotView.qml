import QtQuick
import Trovenna.controls
import Trovenna.kit

// A ButtonAddDoping.
WidgetView {
    id: root

    readonly property bool usable: parts.btnClick.interactable
    readonly property bool filled: parts.objContent.shown

    implicitWidth: 90
    implicitHeight: 90

    Rectangle {
        anchors { fill: parent; margins: 6 }
        radius: 14
        color: tap.down ? Theme.line : Theme.night
        border { width: 2; color: root.usable ? Theme.line : Theme.raised }
        opacity: root.usable || root.filled ? 1 : 0.4

        Icon { anchors.centerIn: parent; visible: !root.filled && root.usable; name: "ui/plus"; size: 36; opacity: 0.8 }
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
