import QtQuick
import Trovenna.controls
import Trovenna.race
import Trovenna.view

// Each second's number springs up above the gates.
ScreenView {
    id: root

    readonly property int second: screen.animator.values.Time ?? 0

    onSecondChanged: spring.restart()

    Rectangle {
        id: disc
        anchors.horizontalCenter: parent.horizontalCenter
        y: 170
        width: 220
        height: 220
        radius: 110
        color: root.second > 0 ? Qt.alpha(Theme.night, 0.82) : Theme.gold
        border { width: 8; color: Theme.gold }

        HudLabel {
            anchors { centerIn: parent; verticalCenterOffset: 6 }
            text: root.second > 0 ? root.second : "GO!"
            color: root.second > 0 ? Theme.text : Theme.goldInk
            font.pixelSize: root.second > 0 ? 170 : 120
            renderTypeQuality: Text.VeryHighRenderTypeQuality
        }
    }
    NumberAnimation { id: spring; target: disc; property: "scale"; from: 1.4; to: 1; duration: Theme.calm; easing.type: Easing.OutBack }

    ControlLink { control: root.screen.animator }
}
