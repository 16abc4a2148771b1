import QtQuick
import QtQuick3D
import Trovenna.stage

// Draws a stack of squares as a cloud of particles: see content/effects/ParticleLook.h for what the numbers mean.
CustomMaterial {
    property alias address: sprite.address

    property real time
    property real seed: Math.floor(Math.random() * 500)
    property real count
    property real life: 1
    property real size
    property real endSize
    property real turn
    property real streak
    property bool glows
    property bool everywhere
    property vector4d colour
    property vector3d place
    property vector3d area
    property vector3d velocity
    property vector3d spread
    property vector3d pull
    property TextureInput picture: TextureInput { texture: SpritePicture { id: sprite } }

    shadingMode: CustomMaterial.Unshaded
    vertexShader: "qrc:/Trovenna/stage/shaders/particles.vert"
    fragmentShader: "qrc:/Trovenna/stage/shaders/particles.frag"
    sourceBlend: CustomMaterial.One
    destinationBlend: CustomMaterial.OneMinusSrcAlpha
    cullMode: Material.NoCulling
}
