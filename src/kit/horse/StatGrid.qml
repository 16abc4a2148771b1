import QtQuick
import Trovenna.controls
import Trovenna.kit

// A DictionaryStatElement.
WidgetView {
    id: root

    property int columns: 2
    property int rowHeight: 80

    implicitWidth: 640
    implicitHeight: grid.height

    Grid {
        id: grid
        columns: root.columns
        spacing: Theme.gap / 2

        Repeater {
            model: ["SPEED", "STAMINA", "IQ", "SPIRIT", "MUSCLE", "AGILITY"]
            WidgetView {
                id: stat
                required property string modelData
                control: root.parts[modelData]
                width: (root.width + grid.spacing) / root.columns - grid.spacing
                height: root.rowHeight

                Rectangle { anchors.fill: parent; radius: 14; color: Theme.night }
                Icon { id: icon; x: 12; anchors.verticalCenter: parent.verticalCenter; name: "stat/" + stat.modelData; size: 56 }
                GameText {
                    anchors { left: icon.right; leftMargin: 14; verticalCenter: parent.verticalCenter }
                    control: stat.parts.txtType
                    baseColour: Theme.muted
                    baseSize: Theme.smallSize
                }
                GameText {
                    anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
                    control: stat.parts.txtRank
                    baseColour: Theme.gold
                    baseSize: Theme.headSize - 4
                    font.weight: Font.Bold
                }
            }
        }
    }
}
