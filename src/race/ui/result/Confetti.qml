import QtQuick
import Trovenna.controls

// Falls once, and costs nothing afterwards.
Item {
    id: root

    property real fallen: 0

    visible: fallen < 1

    NumberAnimation on fallen { from: 0; to: 1; duration: 5000 }

    Repeater {
        model: 60
        Rectangle {
            required property int index
            readonly property real across: Math.random()
            readonly property real pace: 1.6 + Math.random()
            readonly property real above: Math.random() * 0.6

            x: root.width * across + 30 * Math.sin(root.fallen * 14 + index)
            y: root.height * (root.fallen * pace - above) - 20
            width: 18
            height: 10
            rotation: index * 40 + root.fallen * pace * 700
            color: [Theme.gold, Theme.text, Theme.gold, Theme.turf, Theme.danger][index % 5]
        }
    }
}
