import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// An ErrorLoadingPanel over a race that goes on.
ScreenView {
    id: root

    Plate {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.height * 0.28  // below the logo, where a Cover lies under it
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
