import QtQuick
import Trovenna.controls
import Trovenna.view

// Holds the screens of a frame. While one of them comes or goes, the player's taps end here.
ScreenView {
    id: root
    enabled: true

    Shield {
        anchors.fill: parent
        z: 1e12
        enabled: !root.placement.touchable
    }
}
