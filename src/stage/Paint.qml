import QtQuick
import QtQuick3D

// For scenery in the colours of its own points, which fades into the haze of the distance.
CustomMaterial {
    required property QtObject air

    property vector3d light: air?.light ?? Qt.vector3d(1, 1, 1)
    property vector3d haze: air?.haze ?? Qt.vector3d(1, 1, 1)
    property real hazeInAMetre: air?.hazeInAMetre ?? 0
    property real veil: 0  // haze that lies on it at any distance

    shadingMode: CustomMaterial.Unshaded
    vertexShader: "qrc:/Trovenna/stage/shaders/scenery.vert"
    fragmentShader: "qrc:/Trovenna/stage/shaders/plain.frag"
}
