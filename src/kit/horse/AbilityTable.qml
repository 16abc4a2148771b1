import QtQuick
import Trovenna.controls
import Trovenna.kit

// A HorseAbilityRows: a row for each ability with its slots, and the extra slot.
WidgetView {
    id: root

    property int rowHeight: 90

    implicitWidth: 540
    implicitHeight: column.height

    Column {
        id: column
        width: parent.width

        Repeater {
            model: 5
            AbilityRow {
                id: ability
                required property int index
                control: root.parts["row" + (index + 1)]
                width: column.width
                height: root.rowHeight

                Row {
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    DopingSlotView { control: ability.parts.slot1 }
                    DopingSlotView { control: ability.parts.slot2 }
                    DopingSlotView { control: ability.parts.slot3 }
                }
            }
        }
        Item {
            width: column.width
            height: root.rowHeight
            visible: root.parts.itemPlus.shown

            Icon { x: 6; anchors.verticalCenter: parent.verticalCenter; name: "booster/PLUS"; size: 68 }
            Label { x: 92; height: parent.height; text: "DOPING PLUS"; color: Theme.text; font.weight: Font.DemiBold }
            DopingSlotView { anchors { right: parent.right; verticalCenter: parent.verticalCenter } control: root.parts.itemPlus }
        }
    }
}
