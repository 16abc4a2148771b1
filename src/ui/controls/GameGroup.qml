import QtQuick
import Trovenna.controls
import Trovenna.view

// Things that are shown, hidden and moved together.
Item {
    id: root

    required property QtObject control

    implicitWidth: childrenRect.width
    implicitHeight: childrenRect.height

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
