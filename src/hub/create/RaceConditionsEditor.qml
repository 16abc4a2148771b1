import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A CreateRaceConditionsPanel.
SubPanel {
    id: root

    title: "Race conditions"
    close: parts._btnClose
    panelWidth: 1320

    Label { anchors.horizontalCenter: parent.horizontalCenter; text: "Only what is switched on counts in the race." }
    Grid {
        id: grid
        width: parent.width
        columns: 2
        spacing: Theme.gap * 2 / 3

        Repeater {
            model: ["Field", "Distance", "Weather", "Characteristic", "Attribute", "Doping", "Armor", "Skin"]

            Surface {
                id: factor
                required property string modelData
                readonly property QtObject toggle: root.parts[modelData]
                width: (grid.width - grid.spacing) / 2
                height: 112

                TapArea { anchors.fill: parent; onClicked: factor.toggle.Press() }
                Icon { x: 18; y: 18; size: 76; name: "race_factor/" + factor.modelData + (factor.toggle.on ? "" : "_off") }
                Label {
                    x: 116
                    height: parent.height
                    text: factor.modelData === "Attribute" ? "Bloodline" : factor.modelData
                    color: factor.toggle.on ? Theme.text : Theme.muted
                    font.pixelSize: Theme.textSize
                }
                GameToggle {
                    anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
                    control: factor.toggle
                    kind: "switch"
                }
            }
        }
    }
    buttons: [
        GameButton { control: root.parts._btnSelectAll; text: "Select all"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.parts._btnUnSelectAll; text: "Unselect all"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.parts._btnSave; text: "Save"; implicitWidth: 340 }
    ]
}
