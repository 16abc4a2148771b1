import QtQuick
import Trovenna.controls
import Trovenna.kit

// A tile with a picture, and beside it a number under its caption.
Surface {
    property alias icon: picture.name
    property alias caption: figure.caption
    property alias control: figure.control

    height: 150

    Icon { id: picture; x: Theme.gap; anchors.verticalCenter: parent.verticalCenter; size: 76 }
    Figure {
        id: figure
        anchors { left: picture.right; leftMargin: Theme.gap * 0.75; verticalCenter: parent.verticalCenter }
        width: parent.width - x - Theme.gap / 2
        size: Theme.headSize
    }
}
