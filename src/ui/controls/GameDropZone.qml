import QtQuick
import Trovenna.view

// An area to drop on. `containsDrag` tells when something is held over it.
DropArea {
    id: root

    required property QtObject control

    onEntered: drag => drag.accepted = control.interactable
    onDropped: drop => control.Drop(drop.source)

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
