import QtQuick
import QtQuick3D
import Trovenna.controls

// An effect or a course, as a race's camera sees it.
ScreenView {
    id: root
    readonly property Node stage: place

    View3D {
        anchors.fill: parent
        environment: SceneEnvironment { backgroundMode: SceneEnvironment.Color; clearColor: "#3d5566" }
        PerspectiveCamera { z: 16; y: 3; clipNear: 0.3; clipFar: 2500 }
        DirectionalLight { eulerRotation.x: -50 }
        Model {
            source: "#Rectangle"
            eulerRotation.x: -90
            y: -0.1
            scale: Qt.vector3d(2, 2, 1)
            materials: PrincipledMaterial { baseColor: "#54783c"; roughness: 1 }
        }
        Node { id: place }
    }
}
