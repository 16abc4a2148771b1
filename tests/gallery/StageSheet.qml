import QtQuick
import QtQuick3D
import Trovenna.controls
import Trovenna.stage

// A horse in the armour of a bundle, and effects around it.
ScreenView {
    id: root
    readonly property Node stage: picture.horse  // what stands in the scene hangs here

    HorseStage {
        id: picture
        anchors.fill: parent
        speed: 2
        animationTime: 0.3
        viewYaw: 60
        bodyColor: "#5a3a26"
        jockey: true

        Worn { parent: picture.horse; skin: picture.horse.skin; control: root.screen.head }
        Worn { parent: picture.horse; skin: picture.horse.skin; control: root.screen.body }
        Worn { parent: picture.horse; skin: picture.horse.skin; control: root.screen.leg }
    }
}
