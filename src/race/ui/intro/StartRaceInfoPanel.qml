import QtQuick
import Trovenna.controls
import Trovenna.race

// The runners, where the ranking will stand.
ScreenView {
    id: root

    Column {
        x: root.sideMargin
        y: 136
        width: 620
        spacing: 3

        Plate {
            width: parent.width
            height: 84
            radius: 6
            color: Theme.gold

            Column {
                anchors { left: parent.left; right: parent.right; margins: 16; verticalCenter: parent.verticalCenter }
                GameText {
                    control: root.screen.txtRaceName1
                    width: parent.width
                    baseColour: Theme.goldInk
                    baseSize: Theme.smallSize
                    font.weight: Font.Bold
                }
                HudText { control: root.screen.txtRaceName2; width: parent.width; baseColour: Theme.goldInk; baseSize: Theme.smallSize }
            }
        }
        GameRows {
            control: root.screen.horseInforPanels
            width: parent.width
            spacing: 3
            delegate: HorseRow {
                row: cell
                implicitHeight: 58
                hasPlace: false
                hasOwner: true
            }
        }
    }
}
