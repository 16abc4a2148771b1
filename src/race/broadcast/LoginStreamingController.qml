import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

ScreenView {
    id: root

    Cover {}
    Spinner { visible: !root.screen.messagePopup.shown; anchors { centerIn: parent; verticalCenterOffset: 130 } width: 110 }

    GameGroup {
        control: root.screen.messagePopup
        anchors { centerIn: parent; verticalCenterOffset: 220 }
        width: 1400
        height: 260

        GamePanel { anchors.fill: parent }
        Column {
            anchors.centerIn: parent
            spacing: Theme.gap

            HudLabel {
                anchors.horizontalCenter: parent.horizontalCenter
                text: "THE BROADCAST COULD NOT SIGN IN"
                color: Theme.danger
                font.pixelSize: Theme.titleSize
            }
            GameText { control: root.screen.txtReason; anchors.horizontalCenter: parent.horizontalCenter }
        }
    }
}
