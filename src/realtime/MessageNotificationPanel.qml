import QtQuick
import Trovenna.controls
import Trovenna.view

// A slim strip in the lane below a window's head, where it hides nothing. The message runs through it behind its own
// round ends.
ScreenView {
    id: root

    GameGroup {
        control: root.screen._rtfmBgPanel
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.headHeight + 2
        implicitWidth: 1640
        height: Theme.lane - 4

        GamePanel { anchors.fill: parent; radius: height / 2; color: Theme.night; border.color: Theme.gold }
        Item {
            anchors { fill: parent; leftMargin: Theme.gap; rightMargin: close.visible ? close.width : Theme.gap }
            clip: true

            GameText {
                control: root.screen._textNotification
                anchors.centerIn: parent
                baseSize: Theme.smallSize
                font.weight: Font.DemiBold
                fontSizeMode: Text.HorizontalFit  // a long one gets smaller, or it would lose its end
                minimumPixelSize: 18
                baseAlignment: Text.AlignHCenter
            }
        }
        GameGroup {
            id: close
            control: root.screen._btnClose
            anchors.right: parent.right
            width: Theme.touch
            height: parent.height

            Rectangle { anchors { fill: parent; margins: 2 } radius: height / 2; color: finger.pressed ? Theme.line : Theme.raised }
            Image { anchors.centerIn: parent; width: 28; height: 28; source: "qrc:/assets/icons/ui/close.png"; mipmap: true }
            // A finger is larger than the strip.
            TapArea { id: finger; anchors.fill: parent; onClicked: close.control.Press() }
        }
    }
}
