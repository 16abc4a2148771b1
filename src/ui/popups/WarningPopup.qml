import QtQuick
import Trovenna.controls

PopupView {
    id: root
    confirm: screen.btnOk
    title: screen.txtTitleMessage
    emblem: "ui/warning"
    colour: Theme.gold
    panelWidth: 1200

    GameScroll {
        control: root.screen.scrollRect
        width: parent.width
        height: Math.min(contentHeight, 510)

        GameText {
            control: root.screen.txtMessage
            width: parent.width - Theme.gap
            wrapMode: Text.Wrap
            lineHeight: 1.25
        }
    }
    buttons: GameButton {
        control: root.screen.btnOk
        text: "OK"
        implicitWidth: 340
    }
}
