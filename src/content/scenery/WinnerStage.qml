import QtQuick
import QtQuick3D
import Trovenna.stage

// Where the winner is shown, among the plants of the course.
Placed {
    id: root

    readonly property var look: parent?.course?.look ?? ({})  // Course.qml

    PicturedPaint {
        id: leaves
        air: root.air
        file: "course/trees.png"
        light: root.air?.trackLight ?? Qt.vector3d(1, 1, 1)
        cullMode: CustomMaterial.NoCulling
        vertexShader: "qrc:/Trovenna/stage/shaders/tree.vert"
        fragmentShader: "qrc:/Trovenna/stage/shaders/tree.frag"
    }
    Model { source: "qrc:/models/course/podium.mesh"; materials: root.world?.paint ?? [] }
    Model {
        source: root.look.plants ? `qrc:/models/course/${root.look.plants}Round.mesh` : ""
        materials: root.world ? [root.world.paint, leaves] : []
    }
}
