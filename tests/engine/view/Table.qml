import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    GameDraggable {
        control: root.screen.card
        width: 200
        height: 200
        GameButton { control: root.screen.button; anchors.fill: parent }
    }
    GameDropZone { control: root.screen.slot; x: 600; width: 300; height: 300 }
    GameGroup { control: root.screen.ghost; x: 50; y: 700; width: 100; height: 100 }
}
