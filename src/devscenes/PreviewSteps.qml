import QtQuick
import Trovenna.controls

// The two buttons of PreviewPanel::BindSteps under a title.
Column {
    id: root

    required property var screen
    required property string name
    property alias title: title.text

    spacing: Theme.gap / 3

    Label { id: title; anchors.horizontalCenter: parent.horizontalCenter; font.pixelSize: Theme.captionSize }
    Row {
        spacing: Theme.gap / 4
        GameButton { control: root.screen["btnPre" + root.name]; width: 78; kind: "other"; icon: "qrc:/assets/icons/ui/arrow_left.png" }
        GameButton { control: root.screen["btnNext" + root.name]; width: 78; kind: "other"; icon: "qrc:/assets/icons/ui/arrow_right.png" }
    }
}
