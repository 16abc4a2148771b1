import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

// A HorseLeaderboardElement.
RankedRow {
    id: root

    required property var horse  // its controls

    component Trait: GameImage { width: 58; height: 58 }

    place: horse.place
    button: horse.btnInfo

    TableCell { columns: root.columns; column: 1; Portrait { anchors.centerIn: parent; width: 92; control: root.horse.imgHorse } }
    TableCell {
        id: names
        columns: root.columns
        column: 2
        Column {
            anchors.verticalCenter: parent.verticalCenter
            Row {
                spacing: Theme.gap / 2
                FittedText {
                    anchors.verticalCenter: parent.verticalCenter
                    control: root.horse.txtName
                    room: names.width - 120
                    tight: true
                    smallest: 0.75
                    font.weight: Font.DemiBold
                }
                Mark { control: root.horse.newRecord; name: "status/new_record" }
                Mark { control: root.horse.vip; name: "status/vip_pass" }
            }
            GameText { control: root.horse.txtOwner; width: names.width; baseSize: Theme.smallSize; baseColour: Theme.muted }
        }
    }
    TableCell {
        columns: root.columns
        column: 3
        Row {
            anchors.verticalCenter: parent.verticalCenter
            spacing: 6
            Trait { control: root.horse.imgFlag }
            Trait { control: root.horse.imgGender }
            Trait { control: root.horse.imgBloodline }
            Trait { control: root.horse.imgCharacteristic }
            Trait { control: root.horse.imgRunType }
        }
    }
    TableText { columns: root.columns; column: 4; control: root.horse.txtAbilities; baseSize: Theme.smallSize; font.weight: Font.Bold }
    TableText { columns: root.columns; column: 5; control: root.horse.txtCareer; font.weight: Font.DemiBold }
    TableText { columns: root.columns; column: 6; control: root.horse.txtWinRates; font.weight: Font.DemiBold }
}
