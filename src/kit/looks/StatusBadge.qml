import QtQuick
import Trovenna.controls
import Trovenna.kit

// A word or two on a pill, in the colour of the text's control. An empty one isn't drawn.
Rectangle {
    id: root

    required property QtObject control
    property int size: Theme.captionSize
    property color colour: control.colour.valid ? control.colour : Theme.gold

    width: label.implicitWidth + size
    height: size * 1.6
    radius: height / 2
    visible: control.shown && control.text !== ""
    color: Qt.tint(Theme.night, Qt.rgba(colour.r, colour.g, colour.b, 0.2))
    border { width: 2; color: root.colour }

    GameText {
        id: label
        anchors.centerIn: parent
        control: root.control
        baseColour: root.colour
        baseSize: root.size
        font.weight: Font.Bold
    }
}
