import QtQuick
import Trovenna.controls
import Trovenna.kit

// A RaceFilterPanel.
SubPanel {
    id: root

    title: "Filter"
    close: parts.btnClose
    panelWidth: 900

    Caption { text: "Region"; visible: root.parts.region.shown }
    Segments { control: root.parts.region; width: parent.width }
    Caption { text: "Race type" }
    Segments { control: root.parts.raceType; width: parent.width }

    buttons: [
        GameButton { control: root.parts._btnReset; text: "Reset"; kind: "other"; implicitWidth: 300 },
        GameButton { control: root.parts._btnApply; text: "Apply"; implicitWidth: 300 }
    ]
}
