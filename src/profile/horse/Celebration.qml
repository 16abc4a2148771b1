import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// Light and sparks that rise around the horse for as long as the control is shown.
WidgetView {
    id: root

    property color colour: Theme.gold
    property real progress: 0

    implicitWidth: 700
    implicitHeight: 700

    NumberAnimation on progress { running: root.control.shown; from: 0; to: 1; duration: 2000 }

    Item {
        anchors.fill: parent
        opacity: Math.min(1, root.progress * 10, (1 - root.progress) * 4)

        Repeater {
            model: root.control.shown ? 3 : 0
            Rectangle {
                required property int index
                readonly property real way: Math.max(0, Math.min(1, root.progress * 1.6 - index * 0.25))
                x: (root.width - width) / 2
                y: root.height * (0.85 - way * 0.75) - height / 2
                width: root.width * 0.9
                height: width
                radius: width / 2
                color: "transparent"
                border { width: 22; color: root.colour }
                opacity: Math.sin(way * Math.PI) * 0.8
                transform: Scale { origin.y: root.width * 0.45; yScale: 0.18 }
            }
        }
        Repeater {
            model: root.control.shown ? 28 : 0
            Image {
                required property int index
                readonly property real way: (root.progress * (1 + index % 3 * 0.3) + index * 0.37) % 1
                x: (index * 0.618 % 1) * (root.width - width)
                y: root.height * (0.9 - way * 0.85)
                width: 36 + index % 4 * 16
                height: width
                opacity: Math.sin(way * Math.PI)
                source: "qrc:/assets/pictures/particles/spark.png"
            }
        }
    }
}
