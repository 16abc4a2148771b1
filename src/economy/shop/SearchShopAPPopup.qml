import QtQuick
import Trovenna.controls

PopupView {
    id: root

    confirm: screen.btnSearchItem
    fixedTitle: "Search items"
    emblem: "ui/search"
    typesAtOnce: true

    GameInput { control: root.screen.inputName; width: parent.width; hint: "Item name" }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnSearchItem; text: "Search"; implicitWidth: 340 }
    ]
}
