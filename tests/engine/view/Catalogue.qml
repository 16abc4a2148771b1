import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    GameButton { control: root.screen.other; x: 1000; y: 650 }
    GameList {
        control: root.screen.list
        width: 600
        height: 400
        delegate: GameButton { control: cell.button }
    }
    GameText { control: root.screen.text; x: 1000; y: 500; baseSize: 30 }
}
