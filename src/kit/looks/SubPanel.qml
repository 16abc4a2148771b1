import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A popup that belongs to its window: a control that is shown over the window's whole area. Give it the window as parent.
WidgetView {
    id: root

    property string title
    property QtObject close: null
    property int panelWidth: 1100
    default property alias items: body.data
    property alias buttons: row.data

    anchors.fill: parent
    z: 100

    Rectangle {
        anchors.fill: parent
        color: Theme.shade
        Shield { anchors.fill: parent }
    }
    GamePanel {
        anchors.centerIn: parent
        width: root.panelWidth
        height: column.height + Theme.margin * 1.5

        Column {
            id: column
            anchors { left: parent.left; right: parent.right; verticalCenter: parent.verticalCenter; margins: Theme.margin }
            spacing: Theme.gap * 1.25

            Heading { anchors.horizontalCenter: parent.horizontalCenter; text: root.title; font.pixelSize: Theme.titleSize }
            Column { id: body; width: parent.width; spacing: Theme.gap }
            Row { id: row; anchors.horizontalCenter: parent.horizontalCenter; spacing: Theme.gap }
        }
        Loader {
            anchors { right: parent.right; top: parent.top; margins: Theme.gap * 0.75 }
            active: root.close !== null
            sourceComponent: GameButton { control: root.close; icon: "qrc:/assets/icons/ui/close.png"; kind: "quiet" }
        }
    }
}
