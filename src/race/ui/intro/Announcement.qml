import QtQuick
import Trovenna.controls
import Trovenna.race
import Trovenna.view

// A FlyingIcon. What it holds is drawn `size` wide at scale 1; its words stand below it while the screen is dimmed.
Item {
    id: root

    required property QtObject control
    property int size
    property real cornerFromRight  // of the icon's middle
    property string words
    default property alias picture: icon.data

    readonly property real way: control.parts.way.value

    anchors.fill: parent

    children: [
        GameGroup {
            control: root.control.parts.dimmer
            anchors.fill: parent
            Rectangle { anchors.fill: parent; color: "black" }
        },
        HudLabel {
            anchors { centerIn: parent; verticalCenterOffset: 250 }
            text: root.words
            color: Theme.gold
            font { pixelSize: 120; letterSpacing: 6 }
            opacity: root.control.parts.dimmer.alpha * 2
        },
        GameGroup {
            id: icon
            control: root.control.parts.icon
            x: root.width / 2 + (root.width / 2 - root.cornerFromRight) * root.way - width / 2
            y: (root.height / 2 - 60) * (1 - root.way) + 72 * root.way - height / 2
            width: root.size
            height: root.size

            ControlLink { control: root.control }
            ControlLink { control: root.control.parts.way }
        }
    ]
}
