import QtQuick
import Trovenna.controls
import Trovenna.view
import Trovenna.kit
import Trovenna.profile

// The stats of a HorseProfile, with the points to spend.
Glass {
    id: root

    required property var horse  // the profile's parts
    readonly property var stats: horse.stats.parts

    width: 580
    height: column.height + Theme.gap * 1.5

    ControlLink { control: root.horse.stats }

    Column {
        id: column
        anchors { left: parent.left; right: parent.right; leftMargin: Theme.gap; rightMargin: Theme.gap / 2 }
        y: Theme.gap / 2

        Item {
            width: parent.width - Theme.gap / 2
            height: 68
            Heading { height: parent.height; text: "Stats" }
            Row {
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                spacing: Theme.gap * 2 / 3
                GameText { height: 44; control: root.stats.m_textUsingPoints; baseColour: Theme.muted; baseSize: Theme.captionSize }
                StatusBadge { control: root.stats.m_textRemainingPoints; colour: control.text.endsWith(" 0") ? Theme.muted : Theme.turf }
            }
        }
        Repeater {
            model: [["SPEED", Qt.tint(Theme.gold, Qt.alpha(Theme.danger, 0.5))], ["STAMINA", Theme.danger], ["IQ", Theme.sky],
                    ["SPIRIT", Theme.gold], ["MUSCLE", Theme.violet], ["AGILITY", Theme.turf]]  // as their icons
            StatBar {
                required property var modelData
                width: column.width
                stat: modelData[0]
                colour: modelData[1]
                control: root.stats[stat]
            }
        }
        Row {
            id: buttons
            readonly property real room: column.width - Theme.gap / 2
            topPadding: Theme.gap / 2
            spacing: Theme.gap / 2
            GameButton { id: reset; control: root.horse.m_btnResetHorseStatsPoint; text: "Reset"; kind: "other"; implicitWidth: 220 }
            GameButton { control: root.stats.m_btnSavePoint; text: "Save"; implicitWidth: buttons.room - (reset.control.shown ? 232 : 0) }
        }
    }
}
