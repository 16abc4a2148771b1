import QtQuick
import Trovenna.controls

PopupView {
    id: root
    typesAtOnce: true

    GameInput { control: root.screen.first }
}
