import QtQuick
import Trovenna.controls

// Below the prize table, and as wide.
ScreenView {
    id: root

    component Way: GameButton { width: 236; textSize: 30; kind: "other" }

    Row {
        anchors { left: parent.left; bottom: parent.bottom; margins: Theme.gap; leftMargin: root.sideMargin }
        spacing: 12

        NumberAnimation on opacity { from: 0; to: 1; duration: Theme.calm }

        Way { control: root.screen.btnMainMenu; text: "Main menu" }
        Way { control: root.screen.btnReplay; text: "Watch again" }
        Way { control: root.screen.btnRaceDetail; text: "Race detail" }
        Way { control: root.screen.btnJoinARace; kind: "main"; text: "Join a race" }
        Way { control: root.screen.btnSpecialRace; kind: "main"; text: "Special race" }
    }
}
