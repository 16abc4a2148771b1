import QtQuick
import Trovenna.controls
import Trovenna.kit

// One of the features along the foot of the home panel.
Item {
    id: root

    required property QtObject control
    required property string title
    required property string icon

    implicitWidth: content.width
    width: implicitWidth + parent.slack
    height: parent.height

    Rectangle { anchors { fill: parent; margins: 8 } radius: Theme.radius; color: Theme.raised; visible: tap.pressed }
    Row {
        id: content
        anchors.centerIn: parent
        spacing: Theme.gap / 2
        Icon { anchors.verticalCenter: parent.verticalCenter; name: root.icon; size: 64 }
        Heading {
            anchors.verticalCenter: parent.verticalCenter
            text: root.title
            color: Theme.text
            font { pixelSize: Theme.textSize; letterSpacing: 1 }
        }
    }
    Rectangle { anchors.verticalCenter: parent.verticalCenter; width: 2; height: 56; color: Theme.raised; visible: root.x > 0 }
    Tap { id: tap; control: root.control }
}
