import QtQuick
import QtQuick3D
import Trovenna.view

// A piece of armour, as its control has it. `skin` is that of the horse that wears it.
Model {
    id: root

    required property QtObject control  // a MeshRenderer

    visible: control.shown
    geometry: MeshGeometry { mesh: root.control.mesh }

    Component {
        id: paint
        PrincipledMaterial {
            required property var made
            lighting: made.shader === "Unlit" ? PrincipledMaterial.NoLighting : PrincipledMaterial.FragmentLighting
            baseColor: made.colour
            baseColorMap: made.texture === "" ? null : picture
            property Texture picture: Texture { textureData: SpriteTexture { source: made.texture } }
            metalness: made.metalness
            roughness: made.roughness
            emissiveFactor: Qt.vector3d(made.emission.r, made.emission.g, made.emission.b)
            cullMode: Material.NoCulling
        }
    }
    property var paints: []
    function dress() {
        const worn = paints
        materials = paints = control.materials.map(material => paint.createObject(root, { made: material }))
        for (const old of worn) old.destroy()
    }
    Component.onCompleted: dress()
    Connections {
        target: root.control
        function onChanged() { root.dress() }
    }

    ControlLink { control: root.control }
}
