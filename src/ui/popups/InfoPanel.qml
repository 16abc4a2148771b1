import QtQuick
import QtQuick.Shapes
import Trovenna.controls
import Trovenna.view

// A speech bubble. The rules put it beside the point that its pointer touches.
ScreenView {
    id: root

    GameGroup {
        anchors.fill: parent
        control: root.screen._rtfmPanel
    }
    GameGroup {
        control: root.screen.rtfmBackground

        GamePanel {
            width: content.width + Theme.gap * 2
            height: content.height + Theme.gap * 2
            color: Theme.raised
            border.color: Theme.gold

            Shield { anchors.fill: parent }  // what it covers isn't tapped
            Column {
                id: content
                x: Theme.gap
                y: Theme.gap
                spacing: Theme.gap / 2

                GameText {
                    control: root.screen.textTitle
                    baseColour: Theme.gold
                    wrapMode: Text.Wrap
                    font.weight: Font.DemiBold
                }
                GameText {
                    control: root.screen.textInfo
                    baseSize: Theme.smallSize
                    wrapMode: Text.Wrap
                    lineHeight: 1.2
                }
                GameButton {
                    anchors.right: parent.right
                    control: root.screen.buttonClose
                    text: "Close"
                    kind: "quiet"
                }
            }
        }
    }
    GameGroup {
        control: root.screen.rtfmSymbol
        width: 0
        height: 0

        Shape {
            ShapePath {
                fillColor: Theme.gold
                strokeColor: "transparent"
                startX: -14; startY: -22
                PathLine { x: 14; y: -22 }
                PathLine { x: 0; y: -2 }
            }
        }
    }
}
