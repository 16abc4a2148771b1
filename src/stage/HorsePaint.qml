import QtQuick
import QtQuick3D
import Trovenna.stage

// For what moves with a horse's bones; shaders/horse.vert tells what its parts are.
CustomMaterial {
    id: root

    required property Node horse
    property alias address: sprite.address

    property matrix4x4 toScene: horse.sceneTransform
    property vector3d sun: horse.air?.sun ?? Qt.vector3d(0, 0, 0)
    property vector3d ambient: horse.air?.ambient ?? Qt.vector3d(1, 1, 1)
    property real parts: 4  // 0 makes all of it one
    property vector4d paint0: Qt.vector4d(1, 1, 1, 1)
    property vector4d paint1
    property vector4d paint3
    property vector4d paint4
    property vector3d glow
    property vector3d pictureGlow
    property vector3d backlight  // on the edges of a silhouette
    property real gloss: 0.22
    property vector3d ink: Qt.vector3d(1, 1, 1)
    property vector4d pictureArea: Qt.vector4d(0, 0, 1, 1)
    property TextureInput picture: TextureInput { texture: SpritePicture { id: sprite } }

    function solid(colour) {
        return Qt.vector4d(colour.r, colour.g, colour.b, 1)
    }
    // What is brighter than white keeps its hue.
    function glowing(colour, shown) {
        const brightest = Math.max(1, colour.r, colour.g, colour.b)
        return Qt.vector4d(colour.r / brightest, colour.g / brightest, colour.b / brightest, shown ? 1 : 0)
    }

    shadingMode: CustomMaterial.Unshaded
    vertexShader: "qrc:/Trovenna/stage/shaders/horse.vert"
    fragmentShader: "qrc:/Trovenna/stage/shaders/horse.frag"
}
