import QtQuick
import Trovenna.controls
import Trovenna.view

// An AnimatedIcon: pictures over each other, of which each moves in its own way.
Item {
    id: root

    required property QtObject control
    property real seconds: 0  // if set, it comes to rest so long after it came into sight: a still screen draws nothing
    property bool resting: false
    readonly property var layers: control.layers
    readonly property var noLayer: ({ source: "", place: Qt.point(0, 0), scale: 1, moves: "", from: 0, to: 0, seconds: 1 })

    onVisibleChanged: resting = false
    Timer { interval: root.seconds * 1000; running: root.seconds > 0 && root.visible && !root.resting; onTriggered: root.resting = true }

    implicitWidth: Theme.touch
    implicitHeight: Theme.touch

    Item {
        anchors.centerIn: parent
        width: root.control.size
        height: root.control.size
        scale: width > 0 ? Math.min(root.width, root.height) / width : 1

        Repeater {
            model: root.layers.length  // so that another icon reuses the items
            Item {
                id: layer
                required property int index
                readonly property var modelData: root.layers[index] ?? root.noLayer
                property real motion: modelData.from
                readonly property bool turnsRound: Math.abs(modelData.to - modelData.from) === 360

                function moved(what, otherwise) { return modelData.moves === what ? motion : otherwise }

                width: parent.width
                height: parent.height
                x: modelData.place.x
                y: modelData.place.y
                scale: modelData.scale

                Image {
                    width: parent.width
                    height: parent.height
                    x: layer.moved("x", 0)
                    y: layer.moved("y", 0)
                    rotation: layer.moved("rotation", 0)
                    scale: layer.moved("scale", 1)
                    opacity: root.resting ? 1 : layer.moved("opacity", 1)  // a storm at rest shows its bolt
                    source: layer.modelData.source
                    sourceSize: Qt.size(192, 192)
                    mipmap: true
                }
                SequentialAnimation on motion {
                    running: layer.visible && !root.resting
                    loops: Animation.Infinite
                    NumberAnimation {
                        from: layer.modelData.from
                        to: layer.modelData.to
                        duration: layer.modelData.seconds * 1000
                        easing.type: layer.turnsRound ? Easing.Linear : Easing.InOutSine
                    }
                    NumberAnimation {
                        from: layer.modelData.to
                        to: layer.modelData.from
                        duration: layer.turnsRound ? 0 : layer.modelData.seconds * 1000
                        easing.type: Easing.InOutSine
                    }
                }
            }
        }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
