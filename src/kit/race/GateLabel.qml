import QtQuick
import Trovenna.controls
import Trovenna.view

// A GateElement: a square for the number alone, wider for "Gate 3".
Rectangle {
    id: root

    required property QtObject control
    property int size: 56

    implicitWidth: Math.max(size, number.implicitWidth + size * 0.25)
    implicitHeight: size
    radius: size / 6
    color: control.parts.imgGate.tint
    border { width: 2; color: Qt.rgba(1, 1, 1, 0.3 * root.color.a) }

    GameText {
        id: number
        anchors.centerIn: parent
        control: root.control.parts.txtGate
        baseSize: root.size * 0.56
        font.weight: Font.Bold
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
    ControlLink { control: root.control.parts.imgGate }
}
