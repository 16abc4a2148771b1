import QtQuick
import Trovenna.controls

// A line at the top of the screen, as wide as it needs to be.
ScreenView {
    id: root

    GamePanel {
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: Theme.gap }
        width: content.width + Theme.margin * 2
        height: Math.max(Theme.touch, content.height + Theme.gap * 2)
        border.color: Theme.gold

        GameText {
            id: content
            anchors.centerIn: parent
            width: Math.min(implicitWidth, 1400)
            control: root.screen.m_txtContent
            wrapMode: Text.Wrap
            baseAlignment: Text.AlignHCenter
        }
    }
}
