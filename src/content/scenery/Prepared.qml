import QtQuick
import QtQuick3D
import Trovenna.stage

// Has ready what a race shows only later, so that nothing is compiled or read at its start or its finish. The renderer
// would otherwise let go of all that is out of sight for a frame.
Node {
    id: root

    required property QtObject lens
    required property var look  // of the course

    position: lens?.position3d ?? Qt.vector3d(0, 0, 0)
    rotation: lens?.rotation3d ?? Qt.quaternion(1, 0, 0, 0)

    // Before the camera, too small to be seen.
    MetreSign { z: 2; scale: Qt.vector3d(1e-6, 1e-6, 1e-6) }
    Model {
        source: "qrc:/models/course/squares16.mesh"
        materials: ParticlePaint { address: "qrc:/assets/pictures/particles/glow.png" }
    }

    ResourceLoader {
        meshSources: ["horse/horse", "horse/rider", "horse/horseFar", "horse/riderFar", "horse/shadow", "course/podium", `course/${look.plants}Round`, "course/stand",
                      "course/sky", "course/lawn", "course/boards", "course/masts", "course/squares64", "course/squares256"]
                     .map(name => Qt.url(`qrc:/models/${name}.mesh`))
    }
}
