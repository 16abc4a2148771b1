import QtQuick
import Trovenna.controls

PopupView {
    id: root
    emblem: "ui/handshake"
    colour: Theme.violet

    title: screen.txtTitle
    panelWidth: 1380

    GameText { width: parent.width; control: root.screen.txtContent; baseSize: Theme.smallSize; wrapMode: Text.Wrap; lineHeight: 1.2 }

    buttons: [
        GameButton { control: root.screen.btnNo; text: "NO"; kind: root.screen.parting.shown ? "main" : "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnYes; text: "YES"; kind: root.screen.parting.shown ? "other" : "main"; implicitWidth: 340 }
    ]
}
