import QtQuick
import Trovenna.controls
import Trovenna.view

// The frame of a preview scene: its name and how to use it at the top, its tools along the bottom.
ScreenView {
    id: root

    property alias title: title.text
    property alias hint: hint.text
    property alias buttons: buttons.data  // beside the name
    property alias tools: tools.data

    component Bar: Rectangle {
        width: parent.width
        color: Theme.veil
        Shield { anchors.fill: parent }  // so that no drag begins between the buttons
    }

    Bar {
        height: Theme.touch + Theme.gap * 2

        Column {
            anchors { left: parent.left; right: buttons.left; margins: Theme.margin; verticalCenter: parent.verticalCenter }
            Label { id: title; color: Theme.text; font { family: Theme.titleFont; pixelSize: Theme.titleSize } }
            Label { id: hint; width: parent.width; font.pixelSize: Theme.captionSize; elide: Text.ElideRight }
        }
        Row {
            id: buttons
            anchors { right: parent.right; rightMargin: Theme.margin; verticalCenter: parent.verticalCenter }
            spacing: Theme.gap / 2
        }
    }
    Bar {
        visible: tools.children.length > 0
        anchors.bottom: parent.bottom
        height: tools.height + Theme.gap * 2

        Row { id: tools; anchors.centerIn: parent; spacing: Theme.gap }
    }
}
