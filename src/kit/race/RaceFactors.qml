import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A RaceFactorConditions: eight icons, in one line or in `columns`.
WidgetView {
    id: root

    property int size: 64  // of each icon's place
    property int touchHeight: size
    property alias columns: grid.columns

    implicitWidth: grid.width
    implicitHeight: grid.height

    Grid {
        id: grid
        columns: 8
        Repeater {
            id: icons
            model: ["Field", "Distance", "Weather", "Characteristic", "Attribute", "Doping", "Armor", "Skin"]
            WidgetView {
                id: factor
                required property string modelData
                readonly property QtObject pressable: parts.button
                control: root.parts[modelData]
                width: root.size
                height: root.touchHeight

                readonly property bool excluded: factor.parts.disabledMark.shown
                Rectangle { anchors.centerIn: parent; width: root.size - 4; height: width; visible: factor.excluded; radius: width / 2; color: Theme.danger }
                GameImage { anchors.centerIn: parent; width: root.size * 6 / 7; height: width; control: factor.parts.icon; opacity: factor.excluded ? 1 : 0.45 }
                Mark { anchors { right: parent.right; bottom: parent.bottom } control: factor.parts.disabledMark; name: "ui/ban"; size: root.size * 0.45 }
                Item {
                    id: place
                    anchors.fill: parent
                    ControlLink { control: factor.pressable; item: place }
                }
            }
        }
    }
    NearestTap { things: icons }
}
