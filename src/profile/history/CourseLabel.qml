import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// The name of a course on its picture.
GameImage {
    property alias label: name.control

    anchors.verticalCenter: parent.verticalCenter
    width: parent.width
    height: 56
    fillMode: Image.Stretch

    GameText {
        id: name
        anchors { fill: parent; leftMargin: 12; rightMargin: 48 }
        baseSize: Theme.captionSize
        baseAlignment: Text.AlignHCenter
        font.weight: Font.Bold
    }
}
