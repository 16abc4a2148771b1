import QtQuick
import Trovenna.controls
import Trovenna.view

// A GroupStarElement: as many bright stars as the level says, out of five.
Row {
    id: root

    required property QtObject control
    property int starSize: 36
    property int stars: 5

    Repeater {
        model: root.stars
        Label {
            required property int index
            visible: index < root.control.level
            text: "\u2605"
            color: Theme.gold
            font.pixelSize: root.starSize
        }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
