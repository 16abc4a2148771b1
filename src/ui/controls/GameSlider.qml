import QtQuick
import Trovenna.controls
import Trovenna.view

// A value from nothing to all, dragged or tapped.
Item {
    id: root

    required property QtObject control

    implicitWidth: 600
    implicitHeight: Theme.touch
    opacity: control.interactable ? 1 : 0.45

    Rectangle {
        id: track
        anchors.verticalCenter: parent.verticalCenter
        x: knob.width / 2
        width: parent.width - knob.width
        height: 14
        radius: 7
        color: Theme.night
        border { width: 2; color: Theme.muted }
        Rectangle {
            width: parent.width * root.control.value
            height: parent.height
            radius: 7
            color: Theme.gold
        }
    }
    Rectangle {
        id: knob
        anchors.verticalCenter: parent.verticalCenter
        x: track.width * root.control.value
        width: 56
        height: 56
        radius: 28
        color: Theme.text
        scale: area.pressed ? 1.15 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    TapArea {
        id: area
        anchors.fill: parent
        keepsFingers: true
        onFelt: place => root.control.Drag((place.x - track.x) / track.width)
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
