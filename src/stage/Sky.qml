import QtQuick
import QtQuick3D
import Trovenna.stage

// The sky with what stands on the horizon, always around the camera.
Model {
    id: root

    required property Node world
    readonly property Texture picture: paint.picture.texture

    visible: world?.lens.optics.showsSky ?? false
    position: world?.lens.position3d ?? Qt.vector3d(0, 0, 0)
    source: "qrc:/models/course/sky.mesh"
    depthBias: 100000  // drawn last, and so only where nothing else is
    materials: PicturedPaint {
        id: paint
        air: root.world?.air ?? null
        file: `course/sky-${air?.sky ?? "park"}.jpg`
        shrinks: false
        hazeInAMetre: 0
        veil: air?.veil ?? 0
    }
}
