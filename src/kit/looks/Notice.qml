import QtQuick
import Trovenna.controls
import Trovenna.kit

// What stands in the place of a list that has nothing to show: an emblem, what is the matter, and what helps.
Column {
    id: root

    property string icon
    property string text  // the first line says what is the matter
    property color colour: Theme.sky

    readonly property int firstEnd: text.indexOf("\n")

    spacing: Theme.gap / 2

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        width: 148
        height: 148
        radius: 74
        border { width: 4; color: Qt.lighter(root.colour, 1.4) }
        gradient: Gradient {
            GradientStop { position: 0; color: root.colour }
            GradientStop { position: 1; color: Qt.darker(root.colour, 2) }
        }
        Icon { anchors.centerIn: parent; name: root.icon; size: 84 }
    }
    Heading {
        anchors.horizontalCenter: parent.horizontalCenter
        horizontalAlignment: Text.AlignHCenter
        text: root.firstEnd < 0 ? root.text : root.text.slice(0, root.firstEnd)
    }
    Label {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: root.firstEnd >= 0
        horizontalAlignment: Text.AlignHCenter
        text: visible ? root.text.slice(root.firstEnd + 1) : ""
        color: Theme.text
        font.pixelSize: Theme.textSize
    }
}
