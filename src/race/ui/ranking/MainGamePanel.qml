import QtQuick
import Trovenna.controls
import Trovenna.race

// The ranking as a tower at the left edge, and the prize table in its place after the race.
ScreenView {
    id: root

    readonly property int pitch: 52

    GameGroup {
        control: root.screen.panelLeaderBoard
        x: root.sideMargin
        y: 136
        width: 460

        GameButton {
            id: head
            control: root.screen.btnHideLeaderboard
            kind: "quiet"
            width: parent.width
            height: root.pitch - 2

            Plate { anchors.fill: parent; radius: 6; color: head.pressed ? Theme.goldPressed : Theme.gold }
            HudLabel { x: 16; height: parent.height; text: "RANKING"; color: Theme.goldInk }
            HudLabel {
                anchors { right: parent.right; rightMargin: 16 }
                height: parent.height
                text: "HIDE"
                color: Theme.goldInk
            }
        }
        GameRows {
            control: root.screen.infosPanel
            y: head.visible ? root.pitch : 0
            width: parent.width
            height: root.pitch * 12
            layout: "free"
            delegate: Item {
                HorseRow {
                    row: cell
                    y: cell.line.value * root.pitch
                    width: parent.width
                    height: root.pitch - 2
                }
            }
        }
    }
    HudButton { control: root.screen.btnLeaderboard; x: root.sideMargin; y: 136; symbol: "ranking"; caption: "RANKING" }

    PrizeTable { control: root.screen.panelPrize; rows: root.screen.prizesPanel; x: root.sideMargin; y: 136 }
}
