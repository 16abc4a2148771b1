import QtQuick
import Trovenna.controls
import Trovenna.kit

// A LeaderboardFilters.
WidgetView {
    id: root

    height: panel.y + panel.height

    GamePanel {
        id: panel
        y: Theme.gap / 2
        width: parent.width
        height: Theme.touch * 2 + Theme.gap

        GameToggle { id: none; x: Theme.gap; control: root.parts.Default; text: "Default" }
        Row {
            id: traits
            anchors { left: none.right; right: parent.right; margins: Theme.gap }
            spacing: Theme.gap / 2

            Repeater {
                model: ["Bloodline", "Distance", "Characteristic", "Runtype", "Field"]
                WidgetView {
                    id: trait
                    required property string modelData
                    control: root.parts[modelData]
                    width: (traits.width + traits.spacing) / 5 - traits.spacing
                    height: Theme.touch * 2

                    GameToggle { control: trait.parts.tonggle; text: trait.modelData === "Runtype" ? "Run type" : trait.modelData }
                    GameDropDown { y: Theme.touch; width: parent.width; control: trait.parts.dropdown }
                }
            }
        }
    }
}
