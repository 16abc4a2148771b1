import QtQuick
import QtQuick3D
import Trovenna.content
import Trovenna.stage
import Trovenna.view

// A race course along +z, with the start at z = 0: its sky, track, inner rail, stalls and finish. What stands around
// it is in Surroundings.qml.
StageNode {
    id: root

    readonly property QtObject course: screen.course
    readonly property QtObject fence: screen.fence
    readonly property bool isRoad: course.look.road ?? false  // of light, in the open sky
    // Under the black horses of the last 300 m. The winner stands on the course's own ground again.
    readonly property bool isBlack: course.surface === "black" && (world?.lens.optics.isBacklit ?? false)
    readonly property real around: (world?.stretch ?? 0) * 100
    readonly property real toTheLine: Math.abs((world?.lens.position3d.z ?? 0) - screen.finishLine.position3d.z)
    readonly property vector3d floodlight: air?.trackLight ?? Qt.vector3d(1, 1, 1)

    readonly property Material signs: PicturedPaint { air: root.air; file: "course/signs.png"; light: root.floodlight }
    readonly property Material railPaint: Paint {
        readonly property var colours: ({ green: "#35c46a", blue: "#3d8bff", yellow: "#ffd23c" })
        air: root.air
        light: air?.rgb(colours[root.fence.colour]).times(root.floodlight) ?? root.floodlight
    }
    readonly property url rail: `qrc:/models/course/${fence.rainbow ? "railRainbow" : "rail"}.mesh`

    ControlLink { control: root.course }
    Binding { target: root.air; property: "look"; value: root.course.look; when: root.air !== null }
    Binding { target: root.air; property: "weather"; value: root.course.weather; when: root.air !== null }
    Binding { target: root.air; property: "weatherLight"; value: root.course.weatherLight; when: root.air !== null }
    Binding { target: root.air; property: "weatherShare"; value: root.course.weatherShare; when: root.air !== null }

    Sky { id: sky; world: root.world }
    Prepared { lens: root.world?.lens ?? null; look: root.course.look }
    ResourceLoader { textures: [sky.picture, root.signs.picture.texture] }

    Model {
        visible: !root.isBlack
        source: "qrc:/models/course/track.mesh"
        z: root.around
        depthBias: 1000
        materials: PicturedPaint {
            air: root.air
            file: `course/${root.isRoad ? "road-" : ""}${root.course.surface === "dirt" ? "dirt" : "turf"}.jpg`
            light: root.floodlight
            haze: root.air?.snowHaze ?? Qt.vector3d(1, 1, 1)
            veil: 0.6 * (root.air?.snow ?? 0)  // run in by the horses
        }
    }
    Model {
        visible: root.isBlack
        source: "qrc:/models/course/floor.mesh"
        z: root.around
        materials: Paint { air: root.air; light: Qt.vector3d(0.04, 0.04, 0.055); hazeInAMetre: 0 }
    }

    Model { visible: root.fence.shown; source: root.rail; x: -8.6; z: root.around; materials: root.railPaint }
    Model {
        visible: root.fence.shown  // neither stands in the picture of the winner
        source: "qrc:/models/course/finish.mesh"
        position: root.screen.finishLine.position3d
        materials: root.signs
    }
    Model {
        // From rail to rail. Black ground has none on the camera's side: there it runs on out of the picture, thinner.
        // The camera lies so low that the line would be a row of dots from further off.
        visible: !root.isBlack || root.toTheLine < 4
        source: "qrc:/models/course/finishLine.mesh"
        position: root.screen.finishLine.position3d.plus(Qt.vector3d(-8.6, 0, 0))
        scale: root.isBlack ? Qt.vector3d(118, 1, 0.25) : Qt.vector3d(17.2, 1, 1)
        materials: root.world?.paint ?? []
    }
    Model { visible: root.screen.stalls.shown; source: "qrc:/models/course/stalls.mesh"; materials: root.signs }
    Model { visible: root.screen.startLine.shown; source: "qrc:/models/course/doors.mesh"; materials: root.world?.floodlitPaint ?? [] }
}
