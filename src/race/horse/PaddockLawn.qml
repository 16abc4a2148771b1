import QtQuick
import QtQuick3D
import Trovenna.stage

// Grass, rails and trees around a horse that is looked at.
StageNode {
    id: root

    component Scenery: Model { materials: root.world?.paint ?? [] }

    Sky { world: root.world }
    Model {
        source: "qrc:/models/course/lawn.mesh"
        x: 20  // it has a gap for the track
        materials: PicturedPaint { air: root.air; file: "course/lawn.jpg" }
    }
    Model {
        source: "qrc:/models/course/track.mesh"
        x: 20
        materials: PicturedPaint { air: root.air; file: "course/dirt.jpg" }
    }
    Scenery { source: "qrc:/models/course/rail.mesh"; x: -14 }
    Scenery { source: "qrc:/models/course/rail.mesh"; x: 11; eulerRotation.y: 180 }
    Repeater3D {
        model: 4  // sides
        Model {
            materials: root.world?.trees ?? []
            required property int index
            source: `qrc:/models/course/cherries${index % 2 ? "A" : "B"}.mesh`
            eulerRotation.y: 90 * index
        }
    }
}
