import QtQuick
import Trovenna.controls
import Trovenna.kit

// A way to the races: a card in its own colour, with an emblem.
Rectangle {
    id: root

    required property QtObject control
    required property string title
    required property string icon
    required property color colour
    property bool wide: false  // the emblem stands beside the title, not above it

    radius: Theme.radius
    border { width: 2; color: Qt.rgba(colour.r, colour.g, colour.b, tap.pressed ? 1 : 0.55) }
    gradient: Gradient {
        GradientStop { position: 0; color: Qt.tint(Theme.panel, Qt.rgba(root.colour.r, root.colour.g, root.colour.b, 0.42)) }
        GradientStop { position: 1; color: Qt.tint(Theme.night, Qt.rgba(root.colour.r, root.colour.g, root.colour.b, 0.1)) }
    }
    scale: tap.pressed ? 0.97 : 1
    Behavior on scale { NumberAnimation { duration: Theme.quick } }

    Grid {
        anchors.centerIn: parent
        columns: root.wide ? 2 : 1
        spacing: root.wide ? Theme.gap * 2 / 3 : Theme.gap / 2
        horizontalItemAlignment: Grid.AlignHCenter
        verticalItemAlignment: Grid.AlignVCenter

        Icon { name: root.icon; size: root.wide ? 72 : 92 }
        Heading { text: root.title; color: Theme.text }
    }
    Tap { id: tap; control: root.control }
}
