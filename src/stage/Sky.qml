import QtQuick
import QtQuick3D
import Trovenna.stage

// The sky with what stands on the horizon, always around the camera.
Model {
    id: root

    required property Node world
    readonly property Texture picture: paint.picture.texture
    readonly property QtObject lens: world?.lens ?? null

    // Behind the last 300 m its horizon shines, and only what is painted finely, near the horizon, is in sight.
    readonly property bool shines: lens?.optics.isBacklit ?? false
    readonly property real ownLens: shines ? 32 : lens?.optics.skyFieldOfView ?? 0  // degrees

    function spread(degrees) {
        return Math.tan(degrees * Math.PI / 360)
    }

    visible: lens?.optics.showsSky ?? false
    position: lens?.position3d ?? Qt.vector3d(0, 0, 0)
    source: "qrc:/models/course/sky.mesh"
    depthBias: 100000  // drawn last, and so only where nothing else is
    materials: PicturedPaint {
        id: paint
        property real zoom: root.ownLens > 0 ? root.spread(root.lens?.optics.fieldOfView ?? 0) / root.spread(root.ownLens) : 1
        air: root.world?.air ?? null
        file: `course/sky-${air?.sky ?? "park"}.jpg`
        shrinks: false
        veil: air?.veil ?? 0
        property vector3d glow: root.world?.air.rgb(root.world.air.glow) ?? Qt.vector3d(1, 1, 1)
        property real horizon: root.shines ? 1 : 0
        vertexShader: "qrc:/Trovenna/stage/shaders/sky.vert"
        fragmentShader: "qrc:/Trovenna/stage/shaders/sky.frag"
    }
}
