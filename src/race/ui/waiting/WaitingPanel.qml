import QtQuick
import Trovenna.controls
import Trovenna.race

ScreenView {
    id: root

    Plate {
        anchors.centerIn: parent
        width: 720
        height: content.height + Theme.margin * 2
        radius: Theme.radius

        Column {
            id: content
            anchors.centerIn: parent
            width: parent.width

            HudLabel { anchors.horizontalCenter: parent.horizontalCenter; text: "THE RACE STARTS IN"; color: Theme.text; font.pixelSize: Theme.titleSize }
            HudText {
                control: root.screen.txtStartingTime
                anchors.horizontalCenter: parent.horizontalCenter
                baseSize: 220
                baseColour: Theme.gold
                renderTypeQuality: Text.VeryHighRenderTypeQuality
            }
            GameButton { control: root.screen.btnMainMenu; anchors.horizontalCenter: parent.horizontalCenter; kind: "other"; text: "Main menu" }
        }
    }
}
