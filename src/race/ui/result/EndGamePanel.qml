import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.gap }
        spacing: Theme.gap

        NumberAnimation on opacity { from: 0; to: 1; duration: Theme.calm }

        GameButton { control: root.screen.btnMainMenu; kind: "other"; icon: "qrc:/assets/icons/ui/home.png"; text: "Main menu" }
        GameButton { control: root.screen.btnReplay; kind: "other"; icon: "qrc:/assets/icons/ui/history.png"; text: "Watch again" }
        GameButton { control: root.screen.btnRaceDetail; kind: "other"; icon: "qrc:/assets/icons/ui/info.png"; text: "Race detail" }
        GameButton { control: root.screen.btnJoinARace; text: "Join a race" }
        GameButton { control: root.screen.btnSpecialRace; text: "Special race" }
    }
}
