import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// The tooltip stands on that side of its target which faces the middle of the screen.
ScreenView {
    id: root

    readonly property QtObject target: screen.target
    readonly property bool isRight: target.x + target.width / 2 > width / 2
    readonly property bool isLow: target.y + target.height / 2 > height / 2

    ControlLink { control: root.target }
    GamePanel {
        x: root.isRight ? root.target.x + root.target.width - width : root.target.x
        y: root.isLow ? root.target.y - height - 8 : root.target.y + root.target.height + 8
        width: column.width + Theme.gap * 2
        height: column.height + Theme.gap * 1.5
        radius: Theme.radius
        color: Theme.raised
        border.color: Theme.gold

        Shield { anchors.fill: parent }  // what it covers isn't tapped
        Column {
            id: column
            anchors.centerIn: parent
            spacing: Theme.gap / 4
            GameText { control: root.screen._textTitle; baseColour: Theme.gold; font.weight: Font.DemiBold }
            GameText { control: root.screen._textInfo; baseSize: Theme.smallSize; lineHeight: 1.15 }
        }
    }
}
