import QtQuick
import Trovenna.controls
import Trovenna.view

ScreenView {
    id: root

    GamePanel {
        width: content.width + Theme.gap * 2
        height: content.height + Theme.gap * 2
        color: Theme.raised

        Shield { anchors.fill: parent }  // what it covers isn't tapped
        Column {
            id: content
            x: Theme.gap
            y: Theme.gap
            spacing: Theme.gap / 2
            GameText {
                control: root.screen._textTitle
                baseColour: Theme.gold
                font.weight: Font.DemiBold
            }
            GameText {
                control: root.screen._textInfo
                width: Math.min(implicitWidth, 600)
                baseSize: Theme.smallSize
                wrapMode: Text.Wrap
            }
        }
    }
}
