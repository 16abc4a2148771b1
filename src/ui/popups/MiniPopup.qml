import QtQuick
import Trovenna.controls

// One line that hangs from the top edge, and ends above the words of a window's head. Taps go through it.
ScreenView {
    id: root

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: -radius
        width: Math.min(parent.width, content.implicitWidth + Theme.margin * 3)
        height: radius + 40
        radius: Theme.radius
        color: Theme.signal

        GameText {
            id: content
            anchors { fill: parent; topMargin: parent.radius; leftMargin: Theme.gap; rightMargin: Theme.gap }
            control: root.screen.m_txtContent
            baseSize: control.text.length > 100 ? Theme.captionSize : Theme.rowSize - 2
            baseAlignment: Text.AlignHCenter
            font.weight: Font.DemiBold
            maximumLineCount: 1
        }
    }
}
