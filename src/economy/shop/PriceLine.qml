import QtQuick
import Trovenna.controls

// One line of a bill: what it is at the left, and at the right the texts that it holds.
Item {
    property alias text: name.text
    default property alias figures: row.data

    width: parent.width
    height: 60

    Label { id: name; height: parent.height; font.pixelSize: Theme.rowSize }
    Row { id: row; anchors { right: parent.right; verticalCenter: parent.verticalCenter } spacing: Theme.gap / 2 }
}
