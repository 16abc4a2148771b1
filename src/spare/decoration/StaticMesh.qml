import QtQuick
import QtQuick3D
import Trovenna.stage
import Trovenna.view

// A shape from data, with a paint for each of its materials.
Placed {
    id: root

    // Qt 6.4 writes into freed memory when a material with two texture inputs of its own is destroyed.
    CustomMaterial {
        id: lender
        property TextureInput lightmap: TextureInput { texture: baked }
    }
    SpritePicture { id: baked; address: root.screen.bakedLight.address }

    Model {
        id: piece

        geometry: MeshGeometry { mesh: root.screen.renderer.mesh }

        Instantiator {
            model: root.screen.renderer.materials
            onObjectAdded: piece.materials = Array.from({ length: count }, (_, i) => objectAt(i)).filter(paint => paint)
            Paint {
                id: paint

                required property var modelData
                property vector3d colour: Qt.vector3d(modelData.colour.r, modelData.colour.g, modelData.colour.b)
                property vector4d lightmapArea: root.screen.bakedLight.scaleOffset
                property TextureInput picture: TextureInput { texture: SpritePicture { address: paint.modelData.texture } }
                property TextureInput lightmap: lender.lightmap

                air: root.air
                fragmentShader: "qrc:/Trovenna/stage/shaders/baked.frag"
            }
        }
    }
}
