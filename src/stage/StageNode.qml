import QtQuick
import QtQuick3D

// The root of the looks of something in a 3D scene.
Node {
    required property var screen  // the controls by name
    required property QtObject placement
    readonly property Node world: parent?.world ?? null  // see World; none until it has been put there
    readonly property QtObject air: world?.air ?? null
}
