import QtQuick
import Trovenna.controls

PopupView {
    id: root
    confirm: screen.btnConnect
    emblem: "ui/user"
    fixedTitle: "LINK YOUR VIREOX ACCOUNT"

    Label {
        width: parent.width
        text: "Bring your collection along: sign in to the partner platform once."
        color: Theme.text
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        font.pixelSize: Theme.textSize
    }
    GameInput {
        control: root.screen.inputEmail
        title: "User name"
        width: parent.width
    }
    GameInput {
        control: root.screen.inputPassword
        title: "Password"
        width: parent.width
    }
    GameText {
        control: root.screen.txtError
        width: parent.width
        height: Theme.margin
        baseColour: Theme.danger
        baseSize: Theme.smallSize
        wrapMode: Text.Wrap
    }
    buttons: [
        GameButton {
            control: root.screen.btnCancel
            text: "Not now"
            kind: "quiet"
        },
        GameButton {
            control: root.screen.btnRegister
            text: "New account"
            kind: "other"
        },
        GameButton {
            control: root.screen.btnConnect
            text: "Link"
            width: 260
        }
    ]
}
