import QtQuick
import Trovenna.controls

ScreenView {
    id: root
    GameList {
        anchors.fill: parent
        control: root.screen.rows
        delegate: GamePanel { GameText { control: cell.name } }
    }
}
