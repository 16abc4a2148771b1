import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    component Tool: GameButton { width: 260; kind: "other"; textSize: Theme.smallSize }

    Column {
        anchors { right: parent.right; rightMargin: root.sideMargin; verticalCenter: parent.verticalCenter }
        spacing: Theme.gap / 2

        Tool { control: root.screen.btnGameMode; label: root.screen.txtGameMode }
        Tool { control: root.screen.btnCamMode; text: "Auto camera" }
        Row {
            spacing: Theme.gap / 2
            Tool { control: root.screen.btnPreviousView; width: 130 - Theme.gap / 4; text: "‹" }
            Tool { control: root.screen.btnNextView; width: 130 - Theme.gap / 4; text: "›" }
        }
        Tool { control: root.screen.btnOrbit; label: root.screen.txtOrbit }
    }
}
