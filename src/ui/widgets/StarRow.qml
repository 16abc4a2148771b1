import QtQuick
import Trovenna.controls
import Trovenna.view

// A GroupStarElement: as many stars as the level says, out of five. They have a ground of their own, so that they can
// be counted on any picture.
Item {
    id: root

    required property QtObject control
    property int starSize: 36
    property int stars: 5

    width: row.width + starSize * 0.7
    height: starSize * 1.2

    Rectangle { anchors.fill: parent; radius: height / 2; color: Theme.night; visible: root.control.level > 0 }
    Row {
        id: row
        anchors.centerIn: parent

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
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
