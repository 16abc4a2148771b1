import QtQuick
import Trovenna.controls

PopupView {
    id: root
    emblem: "ui/warning"
    colour: Theme.danger
    fixedTitle: "Information"

    Rectangle { parent: root; z: -1; anchors.fill: parent; color: Theme.shade }

    GameText {
        control: root.screen.txtContent
        width: parent.width
        wrapMode: Text.Wrap
        baseAlignment: Text.AlignHCenter
        lineHeight: 1.25
    }

    buttons: [
        GameButton { control: root.screen.btnBack; text: "Back"; implicitWidth: 340 },
        GameGroup {
            control: root.screen.objGroupButton
            Row {
                spacing: Theme.gap
                GameButton { control: root.screen.btnQuit; kind: "other"; text: "Quit"; implicitWidth: 340 }
                GameButton { control: root.screen.btnReload; text: "Reload"; implicitWidth: 340 }
            }
        }
    ]
}
