import QtQuick
import Trovenna.controls
import Trovenna.kit

// A HorseTraits.
WidgetView {
    id: root

    property int size: 84

    implicitWidth: size * 4
    implicitHeight: size

    Row {
        TraitIcon { control: root.parts.colour; size: root.size }
        TraitIcon { control: root.parts.bloodline; size: root.size }
        TraitIcon { control: root.parts.runType; size: root.size }
        TraitIcon { control: root.parts.characteristic; size: root.size }
    }
}
