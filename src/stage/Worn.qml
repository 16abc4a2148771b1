import QtQuick
import QtQuick3D
import Trovenna.stage
import Trovenna.view

// A piece of armour, as its control has it. It isn't there until it has a shape.
Loader3D {
    id: root

    required property QtObject control  // a MeshRenderer
    required property Node horse

    active: control.shown && control.materials.length > 0
    sourceComponent: Model {
        id: piece

        skin: root.horse.skin
        geometry: MeshGeometry { isSkinned: true; mesh: root.control.mesh }

        Instantiator {
            model: root.control.materials
            onObjectAdded: piece.materials = Array.from({ length: count }, (_, i) => objectAt(i)).filter(paint => paint)
            HorsePaint {
                required property var modelData
                readonly property bool unlit: modelData.shader === "Unlit"
                horse: root.horse
                parts: 0
                address: modelData.texture
                paint0: solid(modelData.colour)
                glow: glowing(modelData.emission, true).toVector3d().times(0.8)
                gloss: 0.8 * (1 - modelData.roughness) + 0.4 * modelData.metalness
                sun: unlit || !horse.air ? Qt.vector3d(0, 0, 0) : horse.air.sun
                ambient: unlit || !horse.air ? Qt.vector3d(1.1, 1.1, 1.1) : horse.air.ambient
                cullMode: Material.NoCulling
            }
        }
    }
}
