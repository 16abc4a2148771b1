import QtQuick
import Trovenna.controls

// It hangs over the middle of a window's head, and taps go through it.
ScreenView {
    id: root

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.gap / 2
        width: Math.min(parent.width - Theme.margin * 2, content.implicitWidth + Theme.margin * 3)
        height: Theme.touch
        radius: height / 2
        color: Theme.signal
        border { width: 3; color: Theme.text }

        GameText {
            id: content
            anchors { fill: parent; leftMargin: Theme.margin; rightMargin: Theme.margin }
            control: root.screen.m_txtContent
            baseSize: control.text.length > 80 ? Theme.captionSize : Theme.textSize
            baseAlignment: Text.AlignHCenter
            font.weight: Font.DemiBold
            wrapMode: Text.Wrap
            maximumLineCount: 2
        }
    }
}
