import QtQuick
import QtQuick3D
import Trovenna.stage
import Trovenna.view

// A cloud of particles, as its control describes it.
StageNode {
    id: root

    readonly property QtObject cloud: screen.cloud
    readonly property var look: cloud.look
    readonly property int amount: Math.min(2048, Math.ceil(look.rate * look.life))

    ControlLink { control: root.cloud }

    Model {
        source: `qrc:/models/course/squares${[16, 64, 256, 1024, 2048].find(size => size >= root.amount)}.mesh`
        materials: CustomMaterial {
            property real time: root.cloud.time
            property real seed: Math.floor(Math.random() * 500)
            property real count: root.amount
            property real life: root.look.life
            property real size: root.look.size
            property real endSize: root.look.endSize
            property real turn: root.look.turn
            property real streak: root.look.streak
            property bool glows: root.look.glows
            property bool everywhere: root.look.everywhere
            property vector4d colour: Qt.vector4d(root.look.color.r, root.look.color.g, root.look.color.b, root.look.color.a)
            property vector3d place: root.look.place
            property vector3d area: root.look.area
            property vector3d velocity: root.look.velocity
            property vector3d spread: root.look.spread
            property vector3d pull: root.look.pull
            property TextureInput picture: TextureInput { texture: SpritePicture { address: root.look.picture } }

            shadingMode: CustomMaterial.Unshaded
            vertexShader: "qrc:/Trovenna/stage/shaders/particles.vert"
            fragmentShader: "qrc:/Trovenna/stage/shaders/particles.frag"
            sourceBlend: CustomMaterial.One
            destinationBlend: CustomMaterial.OneMinusSrcAlpha
            cullMode: Material.NoCulling
        }
    }
}
