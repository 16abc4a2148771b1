import QtQuick
import Trovenna.controls

// A label in a place of a fixed width: what is too long for it gets smaller, and only then ends in dots.
Item {
    id: root

    required property QtObject control
    property real room: 240
    property real smallest: 0.4  // of its size
    property bool tight: false  // it takes no more room than it needs
    property alias baseSize: text.baseSize
    property alias baseColour: text.baseColour
    property alias baseAlignment: text.baseAlignment
    property alias font: text.font
    readonly property real fit: Math.max(smallest, Math.min(1, room / Math.max(1, text.implicitWidth)))

    visible: control.shown
    implicitWidth: tight ? Math.min(room, text.implicitWidth * fit) : room
    implicitHeight: text.implicitHeight

    GameText {
        id: text
        control: root.control
        width: Math.ceil(root.width / root.fit)
        height: root.height
        transform: Scale { origin.y: text.height / 2; xScale: root.fit; yScale: root.fit }
    }
}
