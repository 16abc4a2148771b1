import QtQuick
import QtQuick3D
import Trovenna.stage
import Trovenna.view

// A distance post. Wherever its place is, it stands on the ground at the inner rail.
StageNode {
    id: root

    readonly property QtObject label: screen.label

    position: Qt.vector3d(-9.8, 0, screen.place.position3d.z)

    ControlLink { control: root.label }
    ControlLink { control: root.screen.meterSign }

    Model { source: "qrc:/models/course/post.mesh"; materials: root.world?.floodlitPaint ?? [] }
    Model {
        visible: root.screen.meterSign.shown
        source: "qrc:/models/course/postSign.mesh"
        materials: CustomMaterial {
            // The cells of figures.png: 0 to 9, "m", nothing.
            readonly property var cells: Array.from(root.label.text.padStart(5).slice(-5), sign => "0123456789m".indexOf(sign)).map(cell => cell < 0 ? 11 : cell)
            property vector4d figures: Qt.vector4d(cells[0], cells[1], cells[2], cells[3])
            property TextureInput picture: TextureInput { texture: SpritePicture { address: "qrc:/models/course/figures.png" } }

            shadingMode: CustomMaterial.Unshaded
            vertexShader: "qrc:/Trovenna/stage/shaders/figures.vert"
            fragmentShader: "qrc:/Trovenna/stage/shaders/figures.frag"
        }
    }
}
