import QtQuick
import Trovenna.controls
import Trovenna.kit

// An AbilityElement: its icon, its name and three stars.
WidgetView {
    id: root

    readonly property int level: parts.m_starsT.level
    readonly property int gained: parts.greenStars?.level ?? 0

    implicitWidth: 250
    implicitHeight: 88

    TraitIcon { id: icon; anchors.verticalCenter: parent.verticalCenter; control: root.parts.horseAbilityIcon; size: 80 }
    Column {
        anchors { left: icon.right; leftMargin: Theme.gap / 2; verticalCenter: parent.verticalCenter }
        GameText { control: root.parts.m_textName; baseSize: Theme.smallSize; font { weight: Font.DemiBold; capitalization: Font.AllUppercase } }
        Row {
            Repeater {
                model: 3
                Label {
                    required property int index
                    text: "\u2605"
                    color: index < root.level ? Theme.gold : index < root.level + root.gained ? Theme.turf : Theme.line
                    font.pixelSize: Theme.rowSize
                }
            }
        }
    }
}
