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

    button: control
    visible: control.shown

    Column {
        anchors.centerIn: parent
        spacing: 4

        Icon { id: picture; anchors.horizontalCenter: parent.horizontalCenter; size: 68 }
        Heading { id: name; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.text; font.letterSpacing: 1 }
        Label { id: words; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: Theme.captionSize }
    }
}
