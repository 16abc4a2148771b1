import QtQuick
import QtQuick3D
import Trovenna.stage
import Trovenna.view

// A distance post. Wherever its place is, it stands on the ground at the inner rail.
StageNode {
    id: root

    readonly property QtObject label: screen.label

    position: Qt.vector3d(-9.8, 0, screen.place.position3d.z)

    ControlLink { control: root.label }
    ControlLink { control: root.screen.meterSign }

    Model { source: "qrc:/models/course/post.mesh"; materials: root.world?.floodlitPaint ?? [] }
    MetreSign { visible: root.screen.meterSign.shown; text: root.label.text }
}
