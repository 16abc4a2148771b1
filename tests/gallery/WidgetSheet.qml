import QtQuick
import Trovenna.controls
import Trovenna.widgets
import Trovenna.spare

// The small widgets beside each other.
ScreenView {
    id: root

    Row {
        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.margin * 1.5

        Column {
            width: 640
            spacing: Theme.gap

            SignInField { control: root.screen.email; title: "E-mail" }
            SignInField { control: root.screen.password; title: "Password" }
            SignInField { control: root.screen.readable; title: "Password, shown" }
            GameDropDown { control: root.screen.filter; width: parent.width }
            GameDropDown { control: root.screen.chosen; width: parent.width }
            GameDropDown { control: root.screen.lockedChoice; width: parent.width }
        }
        Column {
            width: 480
            spacing: Theme.gap

            Row {
                TabToggle { control: root.screen.tabBuy; text: "Buy" }
                TabToggle { control: root.screen.tabSell; text: "Selling" }
            }
            GameToggle { control: root.screen.onlyMine; text: "My horses"; kind: "switch" }
            GameToggle { control: root.screen.onlyOpen; text: "Open guilds"; kind: "switch" }
            GameToggle { control: root.screen.lockedToggle; text: "Not now"; kind: "switch" }
            StarRow { control: root.screen.threeStars }
            StarRow { control: root.screen.fiveStars; starSize: 56 }
            GameText { control: root.screen.rules; width: parent.width; wrapMode: Text.Wrap }
        }
        Grid {
            columns: 3
            spacing: Theme.gap
            Repeater {
                model: Object.keys(root.screen).filter(name => /^weather\d/.test(name))
                Column {
                    required property string modelData
                    readonly property QtObject icon: root.screen[modelData]
                    MovingIcon { control: parent.icon; width: 144; height: 144 }
                }
            }
        }
    }
}
