import QtQuick
import Trovenna.controls

// A strip at the top edge. The message runs through it behind its own round ends.
ScreenView {
    id: root

    GameGroup {
        control: root.screen._rtfmBgPanel
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 160 }

        GamePanel {
            id: strip
            width: 1640
            height: Theme.touch
            radius: height / 2
            border.color: Theme.gold

            Item {
                anchors { fill: parent; leftMargin: Theme.margin; rightMargin: strip.height }
                clip: true

                GameText {
                    control: root.screen._textNotification
                    anchors.centerIn: parent
                    baseAlignment: Text.AlignHCenter
                }
            }
            GameButton {
                control: root.screen._btnClose
                anchors.right: parent.right
                kind: "quiet"
                icon: "qrc:/assets/icons/ui/close.png"
            }
        }
    }
}
