import QtQuick
import QtQuick3D
import Trovenna.stage
import Trovenna.view

// A race horse in the pose, the coat and the armour that its HorseFigure has.
StageNode {
    id: root

    readonly property alias skin: bones
    readonly property string form: screen.fineForm.shown ? "" : "Far"
    readonly property QtObject rig: screen.rig
    readonly property QtObject rider: screen.rider
    readonly property bool isBacklit: world?.lens.optics.isBacklit ?? false
    readonly property var coat: screen.body.materials[0]
    readonly property var hair: screen.body.materials[1] ?? screen.hair.materials[0]

    // No hair is as pure a colour as paint.
    function natural(colour) {
        const grey = 0.35 * colour.r + 0.5 * colour.g + 0.15 * colour.b
        const mixed = part => part + (grey - part) * 0.22
        return Qt.rgba(mixed(colour.r), mixed(colour.g), mixed(colour.b), 1)
    }

    ControlLink { control: root.rig }

    // The rig has the whole pose, so the joints themselves stay where they are, outside the scene.
    readonly property Node still: Node { parent: null }
    Skin {
        id: bones
        inverseBindPoses: root.rig.bones
        Component.onCompleted: joints = Array(root.rig.bones.length).fill(root.still)
    }

    Model {
        source: `qrc:/models/horse/horse${root.form}.mesh`
        skin: bones
        materials: HorsePaint {
            readonly property color unlit: "#40464e"
            horse: root
            address: root.coat?.texture ?? ""
            pictureGlow: solid(root.coat?._EmissionMap ? root.coat.emission : Qt.color("black")).toVector3d()
            paint0: solid(root.natural(root.coat?.colour.valid ? root.coat.colour : Qt.color("#7c4322")))
            paint1: solid(root.hair?.colour ?? Qt.color("#1d1411"))
            backlight: root.isBacklit ? root.air.rgb(root.air.glow) : Qt.vector3d(0, 0, 0)
            paint3: glowing(root.screen.glass.materials[0]?.emission ?? unlit, root.screen.glass.shown)
            paint4: glowing(root.screen.shoes.materials[0]?.emission ?? unlit, root.screen.shoes.shown)
        }
    }
    Model {
        visible: root.rider.shown
        source: `qrc:/models/horse/rider${root.form}.mesh`
        skin: bones
        materials: HorsePaint {
            readonly property int cloth: root.rider.number < 16 ? Math.max(0, root.rider.number) : 0
            horse: root
            address: "qrc:/models/horse/numbers.png"
            pictureArea: Qt.vector4d(cloth % 4 / 4, 0.75 - Math.floor(cloth / 4) / 4, 0.25, 0.25)
            paint0: solid(root.rider.colour)
            paint1: paint0
            ink: solid(root.rider.ink).toVector3d()
            gloss: 0.12
        }
    }

    Worn { horse: root; control: root.screen.armorHead }
    Worn { horse: root; control: root.screen.armorBody }
    Worn { horse: root; control: root.screen.armorLeg }
    Worn { horse: root; control: root.screen.drape }

    Model {
        visible: root.screen.shadow.shown && !root.isBacklit  // on black ground nobody sees it
        source: "qrc:/models/horse/shadow.mesh"
        materials: PicturedPaint {
            air: root.air
            file: root.rig.gallops ? "horse/shadowGallop.png" : "horse/shadowStand.png"
            shrinks: false
            sourceBlend: CustomMaterial.One
            destinationBlend: CustomMaterial.OneMinusSrcAlpha
        }
    }
}
