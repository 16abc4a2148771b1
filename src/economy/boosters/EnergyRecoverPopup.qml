import QtQuick
import Trovenna.controls
import Trovenna.kit

PopupView {
    id: root
    emblem: "ui/energy"
    colour: Theme.turf

    component Way: Surface {
        property alias icon: picture.name
        property alias text: words.text
        default property alias cost: lines.data

        width: (parent.width - Theme.gap * 2) / 3
        height: 270

        Column {
            id: lines
            anchors.centerIn: parent
            width: parent.width
            spacing: Theme.gap / 2

            Icon { id: picture; anchors.horizontalCenter: parent.horizontalCenter; size: 104 }
            Label { id: words; anchors.horizontalCenter: parent.horizontalCenter; color: Theme.text; font { pixelSize: Theme.textSize; weight: Font.DemiBold } }
        }
    }
    component Price: GameText {
        width: parent.width
        height: 52
        baseColour: Theme.gold
        baseAlignment: Text.AlignHCenter
        font.weight: Font.Bold
    }

    fixedTitle: "Energy Recover"
    panelWidth: 1200

    Row {
        spacing: Theme.margin

        HorseAvatar { width: 260; control: root.screen.horseAvatarUIController }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: root.panelWidth - 260 - Theme.margin * 3
            spacing: Theme.gap * 2 / 3

            GameText { width: parent.width; control: root.screen.txtName; baseSize: Theme.headSize; font.weight: Font.DemiBold }
            GameBar { width: parent.width; height: 40; control: root.screen.imgFillEnergy; colour: control.tint }
            Row {
                spacing: Theme.gap / 3

                Icon { name: "ui/energy"; size: 44 }
                GameText { height: 44; control: root.screen.txtEnergy }
            }
        }
    }
    Row {
        width: parent.width
        spacing: Theme.gap

        Way { button: root.screen.btnRecover1h; icon: "ui/energy"; text: "1 energy level"; Price { control: root.screen.txtPrice1h } }
        Way { button: root.screen.btnFullRecover; icon: "booster/ENERGY"; text: "Full energy"; Price { control: root.screen.txtPriceFull } }
        Way {
            button: root.screen.btnList
            icon: "ui/bag"
            text: "Use a booster"

            Label { anchors.horizontalCenter: parent.horizontalCenter; height: 52; text: "from your items" }
        }
    }

    buttons: GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 }
}
