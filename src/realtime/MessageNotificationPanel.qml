import QtQuick
import Trovenna.controls

// A strip below the top bar; the message runs through it.
ScreenView {
    id: root

    GameGroup {
        control: root.screen._rtfmBgPanel
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 130 }
        width: 1640
        height: 88

        Rectangle {
            anchors.fill: parent
            radius: height / 2
            color: Theme.panel
            border { width: 2; color: Theme.gold }
            clip: true

            GameText {
                control: root.screen._textNotification
                anchors.centerIn: parent
                baseAlignment: Text.AlignHCenter
                baseSize: Theme.textSize
            }
        }
        GameButton {
            control: root.screen._btnClose
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            icon: "qrc:/assets/icons/ui/close.png"
            kind: "quiet"
        }
    }
}
