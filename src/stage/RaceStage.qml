import QtQuick
import QtQuick3D

// A race: the course, its runners and a camera that follows. All motion comes from the properties.
View3D {
    id: stage

    property var runners: []            // Runner objects, or C++ objects with the same properties
    property real animationTime: 0
    property real followZ: 0            // what the camera looks at, along the track
    property string view: "LEFT"        // LEFT, RIGHT, FRONT, BACK or TOP
    property alias course: course

    readonly property var views: ({
        "LEFT": { at: Qt.vector3d(19, 4.0, 0), turn: Qt.vector3d(-9, 90, 0) },
        "RIGHT": { at: Qt.vector3d(-19, 4.0, 0), turn: Qt.vector3d(-9, -90, 0) },
        "FRONT": { at: Qt.vector3d(3.5, 3.4, 17), turn: Qt.vector3d(-8, 13, 0) },
        "BACK": { at: Qt.vector3d(0, 5.5, -17), turn: Qt.vector3d(-13, 180, 0) },
        "TOP": { at: Qt.vector3d(0, 26, -6), turn: Qt.vector3d(-72, 180, 0) }
    })
    property vector3d cameraPosition: views[view].at.plus(Qt.vector3d(0, 0, followZ))
    property vector3d cameraRotation: views[view].turn
    property real fieldOfView: 40

    camera: eye
    environment: SceneEnvironment {
        backgroundMode: SceneEnvironment.Color
        clearColor: "#10142a"
    }

    PerspectiveCamera {
        id: eye
        position: stage.cameraPosition
        eulerRotation: stage.cameraRotation
        fieldOfView: stage.fieldOfView
        clipNear: 0.3
        clipFar: 2500
        frustumCullingEnabled: true
    }

    Course { id: course; viewZ: stage.cameraPosition.z }

    Repeater3D {
        model: stage.runners.length
        HorseModel {
            required property int index
            readonly property var runner: stage.runners[index]
            visible: runner.shown
            x: runner.x
            z: runner.z
            speed: runner.speed
            idle: runner.idle
            playbackRate: runner.playbackRate
            animationTime: stage.animationTime
            bodyColor: runner.bodyColor
            maneColor: runner.maneColor
            silksColor: runner.silksColor
            number: runner.number
            far: position.minus(stage.cameraPosition).length() > 7
        }
    }
}
