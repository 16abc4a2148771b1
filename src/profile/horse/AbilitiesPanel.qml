import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// The energy and the abilities of a HorseProfile, with their dopings.
Glass {
    id: root

    required property var horse  // the profile's parts

    width: 560
    height: column.height + Theme.gap

    Column {
        id: column
        anchors { left: parent.left; right: parent.right; leftMargin: Theme.gap * 2 / 3; rightMargin: Theme.gap / 2 }
        y: Theme.gap / 2
        spacing: Theme.gap / 4

        EnergyBar { x: 12; width: parent.width - x; control: root.horse.energy }
        Rectangle { width: parent.width; height: 2; color: Theme.raised }
        AbilityTable { width: parent.width; control: root.horse.abilities }
    }
}
