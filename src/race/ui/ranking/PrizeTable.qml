import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// The official result, one row after another.
GameGroup {
    id: root

    required property QtObject rows
    property real arrived: 0  // how many rows have come in

    // The right edges of the columns.
    readonly property int timeAt: width - 290
    readonly property int expAt: width - 200
    readonly property int prizeAt: width - 20

    component Value: GameText {
        property int at
        property int room: 100
        x: at - width
        transformOrigin: Item.Right
        scale: Math.min(1, room / Math.max(1, width))
        height: parent.height
        baseSize: 26
    }

    width: 980

    NumberAnimation on arrived { running: root.visible; from: 0; to: 13; duration: 400 }

    // Keeps the crowd from flickering between the rows.
    Plate { width: parent.width; height: list.y + list.height; radius: 6; opacity: 0.7 }
    Plate {
        id: head
        width: parent.width
        height: 64
        radius: 6
        color: Theme.gold

        HudLabel { x: Theme.gap; height: parent.height; text: "RESULT"; color: Theme.goldInk; font.pixelSize: Theme.headSize }
        Repeater {
            model: [["TIME", root.timeAt], ["EXP", root.expAt], ["PRIZE", root.prizeAt]]
            HudLabel { x: modelData[1] - width; height: head.height; text: modelData[0]; color: Theme.goldInk }
        }
    }
    Plate {
        visible: root.rows.count === 0
        y: head.height + 3
        width: parent.width
        height: 120

        Label { anchors.centerIn: parent; text: "Waiting for the official result..." }
    }
    GameRows {
        id: list
        control: root.rows
        y: head.height + 3
        width: parent.width
        spacing: 3
        delegate: HorseRow {
            row: cell
            implicitHeight: 58
            hasOwner: true
            roomAtRight: 410
            opacity: Math.max(0, Math.min(1, root.arrived - index))

            Value { control: cell.txtTimeRace; at: root.timeAt }
            Value { control: cell.txtExp; at: root.expAt }
            Value { control: cell.txtPrize; at: root.prizeAt; room: root.prizeAt - root.expAt - 12; font.weight: Font.DemiBold }
        }
    }
}
