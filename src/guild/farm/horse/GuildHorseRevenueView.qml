import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GuildHorseRevenue.
WidgetView {
    id: root

    implicitWidth: 400
    implicitHeight: 220

    GamePanel { anchors.fill: parent }
    Caption { x: Theme.gap * 1.25; y: Theme.gap * 1.2; text: "Total revenue" }
    GameGroup {
        x: Theme.gap * 1.25
        y: 80
        control: root.parts.objTotalRevenueContent

        Grid {
            columns: 2
            rowSpacing: Theme.gap * 0.75
            Repeater {
                model: ["ORVA_NEW", "TALIN_NEW", "ZOMI", "TALIN"]
                CoinAmount {
                    required property string modelData
                    width: (root.width - Theme.gap * 2) / 2
                    control: root.parts[modelData]
                    currency: modelData
                    size: Theme.smallSize
                    room: width - size * 1.45 - Theme.gap * 0.75
                }
            }
        }
    }
    GameGroup {
        x: Theme.gap * 1.25
        y: 104
        control: root.parts.objEmptyTotalRevenue
        Label { text: "Nothing earned yet" }
    }
}
