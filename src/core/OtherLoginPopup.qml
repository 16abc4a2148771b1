import QtQuick
import Trovenna.controls
import Trovenna.view

// A notice above everything else.
ScreenView {
    id: root
    confirm: screen.pnlContent.shown ? screen.btnOk : null

    GameGroup {
        control: root.screen.pnlContent
        anchors.fill: parent

        Rectangle {
            anchors.fill: parent
            color: Theme.shade
            Shield { anchors.fill: parent }
        }
        GamePanel {
            anchors.centerIn: parent
            width: 980
            height: content.height + Theme.margin * 3

            Emblem { anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: parent.top } icon: "ui/warning"; colour: Theme.gold }
            Column {
                id: content
                anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.margin }
                spacing: Theme.margin

                GameText {
                    control: root.screen.txtContent
                    width: parent.width
                    wrapMode: Text.Wrap
                    baseAlignment: Text.AlignHCenter
                }
                GameButton {
                    control: root.screen.btnOk
                    anchors.horizontalCenter: parent.horizontalCenter
                    text: "OK"
                    width: 340
                }
            }
        }
    }
}
