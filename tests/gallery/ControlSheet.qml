import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    Row {
        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.margin

        Column {
            width: 860
            spacing: Theme.gap

            GameTitle { control: root.screen.title }
            GameText { control: root.screen.rich; width: parent.width }
            GameText { control: root.screen.far; width: parent.width }
            Row {
                spacing: Theme.gap
                GameButton { control: root.screen.main; text: "Enter race" }
                GameButton { control: root.screen.other; text: "Details"; kind: "other" }
                GameButton { control: root.screen.quiet; text: "Later"; kind: "quiet" }
            }
            Row {
                spacing: Theme.gap
                GameButton { control: root.screen.danger; text: "Leave"; kind: "danger" }
                GameButton { control: root.screen.locked; text: "Locked" }
                GameImage { control: root.screen.icon; placeholder: "" }
            }
            Row {
                spacing: Theme.margin
                GameToggle { control: root.screen.check; text: "Remember me" }
                GameToggle { control: root.screen.onOff; text: "Sound"; kind: "switch" }
            }
            Row {
                GameToggle { control: root.screen.tabOne; text: "Open"; kind: "tab" }
                GameToggle { control: root.screen.tabTwo; text: "Results"; kind: "tab" }
            }
            GameSlider { control: root.screen.slider }
            GameBar { control: root.screen.bar; width: 600 }
        }
        Column {
            spacing: Theme.gap
            GameInput { control: root.screen.name; title: "E-mail" }
            GameInput { control: root.screen.password; title: "Password" }
            GameDropDown { control: root.screen.choice; title: "Course"; width: 640 }
            GamePanel {
                width: 640
                height: 420
                GameList {
                    anchors { fill: parent; margins: 12 }
                    control: root.screen.rows
                    delegate: GamePanel {
                        color: Theme.raised
                        GameText {
                            anchors { left: parent.left; leftMargin: Theme.gap; verticalCenter: parent.verticalCenter }
                            control: cell.name
                        }
                        GameButton { anchors.right: parent.right; control: cell.pick; text: "Pick"; kind: "quiet" }
                    }
                }
            }
        }
        GameList { control: root.screen.none; width: 220; height: 300; emptyText: "No races yet" }
    }
}
