import QtQuick
import Trovenna.controls
import Trovenna.race

ScreenView {
    id: root

    Cover {}
    Column {
        anchors { centerIn: parent; verticalCenterOffset: 200 }
        width: parent.width

        HudLabel { anchors.horizontalCenter: parent.horizontalCenter; text: "NEXT SPECIAL RACE IN"; color: Theme.text; font.pixelSize: Theme.hugeSize }
        HudText {
            control: root.screen.txtTimer
            anchors.horizontalCenter: parent.horizontalCenter
            height: 260
            baseSize: 220
            baseColour: Theme.gold
            renderTypeQuality: Text.VeryHighRenderTypeQuality
        }
    }
}
