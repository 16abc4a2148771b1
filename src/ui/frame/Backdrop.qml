import QtQuick
import Trovenna.controls

// Darkens what lies under a popup.
ScreenView {
    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
}
