import QtQuick
import Trovenna.controls
import Trovenna.kit

// What stands in the place of something that could not be loaded. It is shown and hidden with its button.
Column {
    id: root

    required property QtObject retry
    property alias text: notice.text

    anchors.centerIn: parent
    visible: retry.shown
    spacing: Theme.gap

    Notice { id: notice; anchors.horizontalCenter: parent.horizontalCenter; icon: "ui/warning"; colour: Theme.danger }
    GameButton {
        anchors.horizontalCenter: parent.horizontalCenter
        control: root.retry
        icon: "qrc:/assets/icons/ui/refresh.png"
        text: "Try again"
        kind: "other"
    }
}
