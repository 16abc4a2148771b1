import QtQuick
import QtQuick3D
import Trovenna.stage

// The root of a 3D scene: what everything in it shares.
Node {
    id: root

    required property QtObject lens
    readonly property Node world: root
    readonly property Air air: Air { }
    readonly property int stretch: Math.floor(lens.position3d.z / 100)  // of 100 m, that the camera is in

    property Material paint: Paint { air: root.air }
    property Material clearPaint: Paint { air: root.air; hazeInAMetre: 0 }  // no fog hides it
    property Material floodlitPaint: Paint { air: root.air; light: root.air.trackLight }
    property Material trees: PicturedPaint {
        air: root.air
        file: "course/trees.png"
        veil: 0.45 * root.air.frost
        cullMode: CustomMaterial.NoCulling
        vertexShader: "qrc:/Trovenna/stage/shaders/tree.vert"
        fragmentShader: "qrc:/Trovenna/stage/shaders/tree.frag"
    }
    property Material facade: PicturedPaint {
        air: root.air
        file: root.air.night ? "course/windowsNight.jpg" : "course/windows.jpg"
        light: root.air.night ? Qt.vector3d(1, 1, 1) : root.air.light
    }
}
