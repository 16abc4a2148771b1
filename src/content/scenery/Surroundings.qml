import QtQuick
import QtQuick3D
import Trovenna.stage

// What repeats on both sides of the track. Only the stretches of 100 m around the camera exist; they are laid anew as
// it moves on.
StageNode {
    id: root

    readonly property Node course: parent?.railPaint ? parent : null  // Course.qml
    readonly property var look: course?.course.look ?? ({})
    readonly property bool grounded: course !== null && !course.isRoad
    readonly property bool extras: course?.screen.extras.shown ?? false
    readonly property real finish: course?.screen.finishLine.position3d.z ?? 0
    readonly property int stretches: 8
    readonly property int firstStretch: (world?.stretch ?? 0) - 4

    // The stretch that place `index` of the ring holds, so that none changes its look while it is in sight.
    function stretch(index) {
        return firstStretch + ((index - firstStretch) % stretches + stretches) % stretches
    }

    PicturedPaint { id: crowd; air: root.air; file: "course/crowd.jpg"; light: root.course?.floodlight ?? Qt.vector3d(1, 1, 1) }
    PicturedPaint {
        id: grass
        air: root.air
        file: "course/lawn.jpg"
        haze: root.air?.snowHaze ?? Qt.vector3d(1, 1, 1)
        veil: root.air?.snow ?? 0
    }
    ResourceLoader {  // through the last 300 m
        textures: [crowd.picture.texture, grass.picture.texture].concat(root.world?.trees.picture.texture ?? [])
    }

    Node {
        z: root.course?.around ?? 0
        Model {
            visible: root.grounded
            source: "qrc:/models/course/lawn.mesh"
            depthBias: 2000
            materials: grass
        }
        Model {
            visible: root.course?.fence.shown ?? false
            source: root.course?.rail ?? ""
            x: 8.6
            eulerRotation.y: 180
            materials: root.course?.railPaint ?? []
        }
        Model { visible: root.grounded; source: "qrc:/models/course/boards.mesh"; materials: root.course?.signs ?? [] }
        Model { visible: root.grounded && root.extras; source: "qrc:/models/course/masts.mesh"; materials: root.world?.paint ?? [] }
    }

    component Side: Node {
        id: side
        required property int number
        required property bool hasStand
        Model {
            visible: !side.hasStand
            source: `qrc:/models/course/${root.look.plants}${side.number % 2 ? "A" : "B"}.mesh`
            materials: (root.look.leafless ? root.world?.paint : root.world?.trees) ?? []
        }
        Model {
            visible: side.hasStand
            source: "qrc:/models/course/stand.mesh"
            materials: [root.world?.floodlitPaint ?? crowd, crowd]
        }
    }
    Repeater3D {
        model: root.course ? root.stretches : 0
        Node {
            id: both
            required property int index
            readonly property int number: root.stretch(index)
            readonly property real toFinish: root.finish - z
            readonly property bool atFinish: root.grounded && toFinish > -120 && toFinish < 180
            z: number * 100 + 50
            Side { number: both.number; hasStand: both.atFinish || (root.grounded && both.number === -1) }
            Side { number: both.number + 1; hasStand: both.atFinish; visible: root.extras || hasStand; eulerRotation.y: 180 }
        }
    }
}
