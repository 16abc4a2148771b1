import QtQuick
import Trovenna.controls

PopupView {
    id: root
    confirm: screen.btnSearch
    title: screen.txtTitle
    emblem: "ui/search"
    typesAtOnce: true

    GameInput {
        control: root.screen.inputField
        width: parent.width
    }
    buttons: [
        GameButton {
            control: root.screen.btnClose
            text: "Close"
            kind: "other"
            implicitWidth: 340
        },
        GameButton {
            control: root.screen.btnSearch
            text: "Search"
            implicitWidth: 340
        }
    ]
}
