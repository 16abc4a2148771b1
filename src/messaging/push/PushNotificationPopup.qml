import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A push message at the left, below a window's head and the lane of the news: one line of it, or all.
ScreenView {
    id: root

    readonly property bool open: !screen.btnClick.interactable

    GameDraggable {
        control: root.screen._rectPanel
        x: Theme.sideMargin(root.width)
        y: Theme.headHeight + Theme.lane
        width: 1000
        height: Math.min(words.height + Theme.gap * 2, root.height - y - Theme.gap)
        axes: Qt.Horizontal
        clip: true

        GamePanel { anchors.fill: parent; border.color: Theme.gold; Shield { anchors.fill: parent } }
        Tap { control: root.screen.btnClick }
        Icon { x: Theme.gap * 1.25; y: Theme.gap + 14; name: "ui/bell"; size: 64 }
        Column {
            id: words
            anchors { left: parent.left; right: close.left; top: parent.top; topMargin: Theme.gap; leftMargin: 120 }
            spacing: Theme.gap / 3

            GameText { width: parent.width; control: root.screen.txtTitle; baseColour: Theme.gold; font.weight: Font.Bold }
            GameText {
                width: parent.width
                control: root.screen.txtContent
                baseSize: Theme.smallSize
                wrapMode: root.open ? Text.Wrap : Text.NoWrap
                maximumLineCount: root.open ? 1000 : 1
                lineHeight: 1.25
            }
        }
        GameButton {
            id: close
            anchors { right: parent.right; top: parent.top; margins: Theme.gap * 0.75 }
            control: root.screen.btnClose
            icon: "qrc:/assets/icons/ui/close.png"
            kind: "quiet"
        }
    }
}
