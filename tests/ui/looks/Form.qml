import QtQuick
import Trovenna.controls

PopupView {
    id: root
    confirm: screen.send

    GameInput { control: root.screen.first }
    GameInput { control: root.screen.locked }
    GameInput { control: root.screen.last }
    buttons: GameButton { control: root.screen.send }
}
