import QtQuick
import Trovenna.controls
import Trovenna.kit

// Turns while it is in sight, and only then keeps the screen drawing.
BusyIcon {
    id: root
    width: Theme.touch
    height: width
    RotationAnimation on rotation { running: root.visible; from: 0; to: 360; duration: 1100; loops: Animation.Infinite }
}
