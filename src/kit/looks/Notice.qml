import QtQuick
import Trovenna.controls
import Trovenna.kit

// What stands in the place of a list that has nothing to show: an emblem, what is the matter, and what helps.
Column {
    id: root

    property alias icon: emblem.icon
    property string text  // the first line says what is the matter
    property alias colour: emblem.colour

    readonly property int firstEnd: text.indexOf("\n")

    spacing: Theme.gap / 2

    Emblem { id: emblem; anchors.horizontalCenter: parent.horizontalCenter; width: 148 }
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
