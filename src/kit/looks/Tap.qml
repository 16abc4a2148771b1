import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// Makes what it lies in a button, without looks of its own.
TapArea {
    id: root

    required property QtObject control

    anchors.fill: parent
    enabled: control.interactable && control.shown
    onClicked: control.Press()
    ControlLink { control: root.control }
}
