import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// An ErrorLoadingPanel over a race that goes on.
ScreenView {
    id: root

    Plate {
        anchors.horizontalCenter: parent.horizontalCenter
        y: 136
        width: 560
        height: 84

        Row {
            anchors.centerIn: parent
            spacing: Theme.gap
            Spinner { width: 48 }
            GameText { control: root.screen.txtReason; height: 48 }
        }
    }
}
