import QtQuick
import QtQuick3D
import Trovenna.stage

// The sign of a distance post, 3 m above its place. It shows up to four figures and an "m".
Model {
    id: root

    property string text

    source: "qrc:/models/course/postSign.mesh"
    materials: CustomMaterial {
        function cellOf(place) {  // in figures.png: 0 to 9, "m", nothing
            const cell = "0123456789".indexOf(root.text.padStart(5).slice(-5)[place])
            return cell < 0 ? 11 : cell
        }
        property vector4d figures: Qt.vector4d(cellOf(0), cellOf(1), cellOf(2), cellOf(3))
        property TextureInput picture: TextureInput { texture: SpritePicture { address: "qrc:/models/course/figures.png" } }

        shadingMode: CustomMaterial.Unshaded
        vertexShader: "qrc:/Trovenna/stage/shaders/figures.vert"
        fragmentShader: "qrc:/Trovenna/stage/shaders/figures.frag"
    }
}
