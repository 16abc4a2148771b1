import QtQuick
import Trovenna.controls

// The root of every screen's looks: as large as what holds it, moved and faded as its object is.
Item {
    id: root

    required property var screen  // the controls by name
    required property QtObject placement

    anchors.fill: parent
    scale: placement.scale
    rotation: placement.rotation
    opacity: placement.alpha
    enabled: placement.touchable
    transform: Translate {
        x: root.placement.x
        y: root.placement.y
    }

    MouseArea {
        anchors.fill: parent
        enabled: root.placement.blocking
        hoverEnabled: enabled
        acceptedButtons: Qt.AllButtons
        onWheel: wheel => wheel.accepted = true
    }
}
