import QtQuick
import Trovenna.controls
import Trovenna.kit

// Lies on a picture and rounds its corners, at no cost for a mask.
Rectangle {
    property color colour: Theme.line

    anchors { fill: parent; margins: -3 }
    radius: 12
    color: "transparent"
    border { width: 4; color: colour }
}
