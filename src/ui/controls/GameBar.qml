import QtQuick
import Trovenna.controls
import Trovenna.view

// An amount between nothing and full: energy, experience, a load's progress. Its control is a picture with a fill.
Item {
    id: root

    required property QtObject control
    property color colour: Theme.gold

    implicitWidth: 400
    implicitHeight: 20

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: Theme.night
        border { color: Theme.line; width: 2 }
    }
    Rectangle {
        height: parent.height
        width: Math.max(height, parent.width * root.control.fill)
        visible: root.control.fill > 0
        radius: height / 2
        color: root.colour
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
