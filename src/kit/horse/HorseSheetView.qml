import QtQuick
import Trovenna.controls
import Trovenna.kit

// A HorseSheet, across a window and at least 640 high: the portrait, the figures, the abilities.
WidgetView {
    id: root

    property string rates: "1st - top 3"  // what the two percentages count
    readonly property real airy: Math.max(1, Math.min(1.45, height / 720))  // on a screen that is less wide

    implicitWidth: 1872
    implicitHeight: 640

    GamePanel { anchors.fill: parent }
    Column {
        id: portrait
        anchors { left: parent.left; leftMargin: Theme.gap * 1.5; verticalCenter: parent.verticalCenter }
        width: Math.min(root.height - 170, root.width * 0.27 * Math.min(1.06, root.airy))
        spacing: Theme.gap / 2

        HorsePicture { width: parent.width; horse: root.parts }
        Item {
            width: parent.width
            height: Theme.touch
            visible: root.parts.imgEnergy.shown

            Icon { id: bolt; anchors.verticalCenter: parent.verticalCenter; name: "ui/energy" }
            GameBar {
                anchors { left: bolt.right; right: energy.left; margins: Theme.gap / 2; verticalCenter: parent.verticalCenter }
                control: root.parts.imgEnergy
                colour: control.tint
            }
            Row {
                id: energy
                anchors.right: parent.right
                spacing: Theme.gap / 2
                GameText { height: Theme.touch; control: root.parts.txtEnergy; baseSize: Theme.smallSize }
                GameButton { control: root.parts.btnAddEnergy; icon: "qrc:/assets/icons/ui/plus.png"; kind: "other" }
            }
        }
    }
    Column {
        id: figures
        anchors { left: portrait.right; right: abilities.left; margins: Theme.margin * 0.8; verticalCenter: parent.verticalCenter }
        spacing: Theme.gap * 0.75 * root.airy * root.airy

        Column {
            width: parent.width
            Row {
                spacing: Theme.gap / 2
                GameText {
                    width: Math.min(implicitWidth, figures.width - 136)
                    control: root.parts.txtName
                    baseSize: 60
                    font.weight: Font.Bold
                    wrapMode: root.airy > 1.2 ? Text.Wrap : Text.NoWrap
                    fontSizeMode: wrapMode === Text.Wrap ? Text.FixedSize : Text.HorizontalFit
                    minimumPixelSize: 30
                }
                GameImage { anchors.verticalCenter: parent.verticalCenter; width: 52; height: 52; control: root.parts.imgGender }
                GameImage { anchors.verticalCenter: parent.verticalCenter; width: 52; height: 52; control: root.parts.imgFlag }
            }
            GameText {
                width: Math.min(implicitWidth, parent.width)
                control: root.parts.txtOwner
                baseColour: Theme.muted
                baseSize: Theme.smallSize
                Tap { control: root.parts.btnOwner }
            }
        }
        Item {
            width: parent.width
            height: traits.height
            TraitRow { id: traits; x: -8; control: root.parts.traits }
            ArmourIcons { anchors { right: parent.right; verticalCenter: parent.verticalCenter } control: root.parts.armour }
        }
        Flow {
            width: parent.width
            spacing: Theme.gap * 1.25
            Figure { control: root.parts.txtLevel; caption: "Level"; size: Theme.rowSize; width: 84 }
            Figure { control: root.parts.txtCareer; caption: "Races 1st/2nd/3rd"; size: Theme.rowSize; width: 262 }
            Figure { control: root.parts.txtWinRate; caption: root.rates; size: Theme.rowSize; width: 262 }
        }
        StatGrid { width: parent.width; control: root.parts.stats; rowHeight: 76 * root.airy }
    }
    Column {
        id: abilities
        anchors { right: parent.right; rightMargin: Theme.gap * 1.25; verticalCenter: parent.verticalCenter }
        width: 520

        AbilityTable { width: parent.width; control: root.parts.abilities; rowHeight: 90 * root.airy }
        Row {
            x: 8
            height: 52
            spacing: Theme.gap
            visible: root.parts.txtLastRaces.shown
            Caption { height: parent.height; text: "Last races" }
            GameText { height: parent.height; control: root.parts.txtLastRaces; baseSize: Theme.rowSize; font.weight: Font.DemiBold }
        }
    }
}
