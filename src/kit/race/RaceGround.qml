import QtQuick
import Trovenna.controls
import Trovenna.kit

// Distance and field of a RaceSummary.
Row {
    id: root

    required property var parts

    spacing: Theme.gap / 2

    GameText { control: root.parts.txtDistance; baseSize: Theme.smallSize; font.weight: Font.Bold }
    GameText {
        control: root.parts.txtField
        baseSize: Theme.smallSize
        baseColour: control.text === "DIRT" ? Theme.goldPressed : Theme.turf
        font.weight: Font.DemiBold
    }
}
