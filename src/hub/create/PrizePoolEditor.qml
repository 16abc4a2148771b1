import QtQuick
import Trovenna.controls
import Trovenna.kit

// A CreateRacePrizePoolPanel.
SubPanel {
    id: root

    title: "Prize pool"
    close: parts._btnClose
    panelWidth: 1560

    Grid {
        id: grid
        width: parent.width
        rows: 4
        flow: Grid.TopToBottom
        spacing: Theme.gap

        Repeater {
            model: 12

            GameInput {
                id: place
                required property int index
                control: root.parts["place" + (index + 1)]
                width: (grid.width - grid.spacing * 2) / 3
                leftInset: 124

                Icon { x: Theme.gap; anchors.verticalCenter: parent.verticalCenter; size: 68; name: place.index < 3 ? "rank/rank_" + (place.index + 1) : "" }
                Label { x: Theme.gap; height: parent.height; visible: place.index >= 3; text: (place.index + 1) + "th"; font.weight: Font.DemiBold }
            }
        }
    }
    buttons: [
        GameButton { control: root.parts._btnClearAll; text: "Clear all"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.parts._btnSave; text: "Save"; implicitWidth: 340 }
    ]
}
