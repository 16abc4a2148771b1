import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A MomentField, in the shape of the fields beside it.
WidgetView {
    id: root

    property string title
    property string hint

    implicitHeight: Theme.touch + 44

    Label { text: root.title }
    Rectangle {
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.touch
        radius: Theme.radius
        color: tap.pressed ? Theme.line : Theme.raised
        border { width: 2; color: Theme.line }

        Label { x: Theme.gap; height: parent.height; visible: root.parts.label.text === ""; text: root.hint; font.pixelSize: Theme.textSize }
        GameText { x: Theme.gap; height: parent.height; control: root.parts.label }
        Icon { anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter } name: "ui/calendar" }
        TapArea { id: tap; anchors.fill: parent; onClicked: root.control.Press() }
    }
}
