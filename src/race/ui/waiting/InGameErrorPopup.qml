import QtQuick
import Trovenna.controls

PopupView {
    id: root

    readonly property bool waits: screen.objGroupButton.shown  // a race may still go on: it stays in sight below

    anchors.bottomMargin: waits && parent ? parent.height * 0.38 : 0  // so it also hides the BusyNotice
    emblem: waits ? "" : "ui/warning"
    colour: Theme.danger
    fixedTitle: waits ? "" : "Information"

    Rectangle { parent: root; z: -1; anchors.fill: parent; visible: !root.waits; color: Theme.shade }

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
