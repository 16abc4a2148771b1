import QtQuick
import Trovenna.controls

// Lets the last line in sight fade away where a view holds more below. It lies at the foot of its parent.
Rectangle {
    id: root

    required property Flickable flickable
    property color ground: Theme.panel  // on which the view lies

    y: flickable.height - height
    width: flickable.width
    height: 56
    visible: flickable.contentY + flickable.height < flickable.contentHeight - 8
    gradient: Gradient {
        GradientStop { position: 0; color: Qt.alpha(root.ground, 0) }
        GradientStop { position: 1; color: Qt.alpha(root.ground, 0.92) }
    }
}
