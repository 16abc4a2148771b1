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
        materials: ParticlePaint {
            time: root.cloud.time
            count: root.amount
            address: root.look.picture
            colour: Qt.vector4d(root.look.color.r, root.look.color.g, root.look.color.b, root.look.color.a)
            life: root.look.life
            size: root.look.size
            endSize: root.look.endSize
            turn: root.look.turn
            streak: root.look.streak
            glows: root.look.glows
            everywhere: root.look.everywhere
            place: root.look.place
            area: root.look.area
            velocity: root.look.velocity
            spread: root.look.spread
            pull: root.look.pull
        }
    }
}
