import QtQuick
import Trovenna.controls
import Trovenna.kit

// A DictionaryArmorSkinUI. What isn't worn is dim.
WidgetView {
    id: root

    property int size: 72
    property int touchWidth: size
    property int touchHeight: size
    property alias columns: grid.columns

    implicitWidth: grid.width
    implicitHeight: grid.height

    Grid {
        id: grid
        columns: 4
        Repeater {
            id: icons
            model: ["HEAD", "BODY", "LEG", "SKIN"]
            WidgetView {
                id: part
                required property string modelData
                readonly property QtObject pressable: control
                control: root.parts[modelData]
                width: root.touchWidth
                height: root.touchHeight

                Icon { anchors.centerIn: parent; name: "item/" + part.modelData; size: root.size * 0.84; opacity: part.control.interactable ? 1 : 0.2 }
            }
        }
    }
    NearestTap { things: icons }
}
