import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// The root of the looks of a control that is made of parts.
Item {
    id: root

    required property QtObject control
    readonly property var parts: control.parts

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
