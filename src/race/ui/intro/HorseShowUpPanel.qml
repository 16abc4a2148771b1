import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race
import Trovenna.view

// The presented horse's card, across the bottom of the picture.
ScreenView {
    id: root

    Plate {
        id: card
        anchors { left: parent.left; bottom: parent.bottom; margins: Theme.gap; leftMargin: root.sideMargin }
        width: 1240
        height: 236
        clip: effect.visible
        opacity: root.screen.txtHorseName.text !== "" ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }

        // The coat's colour, as a stripe: names can't be read on every colour.
        Rectangle { width: 14; height: parent.height; radius: 4; color: root.screen.imgNamePanel.tint }
        ControlLink { control: root.screen.imgNamePanel }

        Portrait { control: root.screen.imgHorseAvatar; x: 32; y: 18; width: 200 }
        GateLabel { id: gate; control: root.screen.gateElement; x: 256; y: 22; size: 92; width: size }
        Column {
            anchors { left: gate.right; leftMargin: Theme.gap; right: marks.left; rightMargin: 12; verticalCenter: gate.verticalCenter }
            GameText {
                control: root.screen.txtHorseName
                width: parent.width
                baseSize: Theme.headSize
                font.weight: Font.Bold
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 28
            }
            GameText { control: root.screen.txtOwner; width: parent.width; baseSize: Theme.smallSize; baseColour: Theme.muted }
        }
        Row {
            id: marks
            anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: gate.verticalCenter }
            spacing: 8

            Mark { control: root.screen.iconHighlight; name: "rarity/LEGENDARY"; size: 56 }
            Mark { control: root.screen.objIconNewRecord; name: "status/new_record"; size: 56 }
            Mark { control: root.screen.objIconRaceCreatedByUser; name: "ui/user"; size: 56 }
            GameImage { control: root.screen.txtGender; width: 56; height: 56 }
            GameImage { control: root.screen.imgFlagIcon; width: 56; height: 56 }
        }
        Rectangle { x: gate.x; y: 130; width: parent.width - x - Theme.gap; height: 2; color: Theme.line }
        Row {
            x: gate.x
            y: 146

            Figure { caption: "1ST - TOP 3"; control: root.screen.txtWinRate; width: 340 }
            Figure { caption: "RACES 1ST/2ND/3RD"; control: root.screen.txtCareer; wordSpacing: 12; width: 290 }
            Rectangle { width: 10; height: 64; radius: 3; color: root.screen.imgColor.tint }
            Figure { caption: "COLOR"; control: root.screen.txtColor; leftPadding: 14; width: 220 }
        }
        ControlLink { control: root.screen.imgColor }
        TraitIcon { control: root.screen._bloodlineIcon; anchors { right: parent.right; rightMargin: Theme.gap } y: 138; size: 90 }

        // A gleam runs over the card while it changes.
        GameGroup {
            id: effect
            control: root.screen.panelEffect

            Rectangle {
                width: 360
                height: card.height
                gradient: Gradient {
                    orientation: Gradient.Horizontal
                    GradientStop { position: 0; color: "transparent" }
                    GradientStop { position: 0.5; color: Qt.alpha(Theme.gold, 0.5) }
                    GradientStop { position: 1; color: "transparent" }
                }
                NumberAnimation on x { running: effect.visible; from: -360; to: card.width; duration: 750 }
            }
        }
    }
}
