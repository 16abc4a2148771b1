import QtQuick
import Trovenna.controls

PopupView {
    id: root
    emblem: "ui/handshake"
    colour: Theme.violet

    fixedTitle: "Cancel lending"

    GameText { width: parent.width; control: root.screen.txtDescription; baseAlignment: Text.AlignHCenter; wrapMode: Text.Wrap }

    buttons: [
        GameButton { control: root.screen.btnNo; text: "NO"; implicitWidth: 340 },
        GameButton { control: root.screen.btnYes; text: "YES"; kind: "other"; implicitWidth: 340 }
    ]
}
