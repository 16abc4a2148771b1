import QtQuick
import QtQuick3D

// One horse on a patch of turf: the look of the "Profile" scene. It moves only by `animationTime`.
View3D {
    id: stage

    property alias horse: horse
    property alias speed: horse.speed
    property alias idle: horse.idle
    property alias playbackRate: horse.playbackRate
    property alias animationTime: horse.animationTime
    property alias bodyColor: horse.bodyColor
    property alias maneColor: horse.maneColor
    property alias silksColor: horse.silksColor
    property alias jockey: horse.jockey

    property real viewYaw: 55       // degrees around the horse: 0 looks it in the face, 90 at its left side
    property real viewPitch: -7
    property real viewDistance: 5.2

    camera: eye
    environment: SceneEnvironment {
        backgroundMode: SceneEnvironment.Color
        clearColor: "#a9c4d6"
        antialiasingMode: SceneEnvironment.MSAA
        antialiasingQuality: SceneEnvironment.Medium
    }

    Node {
        position: Qt.vector3d(0, 1.12, 0.15)
        eulerRotation: Qt.vector3d(stage.viewPitch, stage.viewYaw, 0)
        PerspectiveCamera { id: eye; z: stage.viewDistance; fieldOfView: 32; clipNear: 0.2; clipFar: 2500 }
    }
    DirectionalLight {
        eulerRotation: Qt.vector3d(-50, stage.viewYaw + 25, 0)    // from behind the viewer's shoulder
        color: "#fff1dc"
        ambientColor: "#68707c"
    }
    DirectionalLight { eulerRotation: Qt.vector3d(-12, stage.viewYaw - 150, 0); color: "#cfe0ff"; brightness: 0.4 }

    HorseModel { id: horse; jockey: false }

    Sky { }
    Model {
        source: "#Rectangle"
        eulerRotation.x: -90
        scale: Qt.vector3d(24, 24, 1)
        materials: PrincipledMaterial {
            lighting: PrincipledMaterial.NoLighting
            baseColor: "#86a85c"
            baseColorMap: Texture {
                source: "qrc:/models/course/grass.jpg"
                scaleU: 200
                scaleV: 200
                generateMipmaps: true
                mipFilter: Texture.Linear
            }
        }
    }
    component Backdrop: Model {
        materials: PrincipledMaterial { lighting: PrincipledMaterial.NoLighting }
    }
    Backdrop { source: "qrc:/models/course/rails.mesh"; x: -16; z: -50 }
    Backdrop { source: "qrc:/models/course/trees.mesh"; x: -40; z: -62 }
    Backdrop { source: "qrc:/models/course/woods.mesh"; x: -40; z: 38 }
    Backdrop { source: "qrc:/models/course/woods.mesh"; x: -40; z: -162 }
}
