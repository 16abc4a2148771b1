import QtQuick
import Trovenna.controls

// One line in the lane below a window's head. Taps go through it.
ScreenView {
    id: root

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: Theme.headHeight + 2
        width: Math.min(parent.width - (Theme.gap + Math.abs(root.placement.x)) * 2, content.implicitWidth + Theme.margin * 2)
        height: Theme.lane - 4
        radius: height / 2
        color: Theme.signal
        border { width: 2; color: Theme.text }

        GameText {
            id: content
            anchors { fill: parent; leftMargin: Theme.gap; rightMargin: Theme.gap }
            control: root.screen.m_txtContent
            baseSize: Theme.smallSize
            baseAlignment: Text.AlignHCenter
            font.weight: Font.DemiBold
            maximumLineCount: 1
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 20
        }
    }
}
