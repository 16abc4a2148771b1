import QtQuick
import Trovenna.controls

PopupView {
    id: root

    confirm: screen.btnSearchRace
    fixedTitle: "Search races"
    emblem: "ui/search"
    typesAtOnce: true

    GameInput { control: root.screen._inputField; width: parent.width }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnSearchRace; text: "Search"; implicitWidth: 340 }
    ]
}
