import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// A tile that leads to another window.
Surface {
    id: root

    required property QtObject control
    property alias icon: picture.name
    property alias title: name.text
    property alias hint: words.text
    property color colour: Theme.sky

    button: control
    visible: control.shown

    Column {
        anchors.centerIn: parent
        spacing: 4

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: 78
            height: width
            radius: width / 2
            color: Qt.darker(root.colour, 1.35)
            border { width: 3; color: root.colour }

            Icon { id: picture; anchors.centerIn: parent; size: 48 }
        }
        Heading { id: name; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.text; font.letterSpacing: 1 }
        Label { id: words; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: Theme.captionSize }
    }
}
