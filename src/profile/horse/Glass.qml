import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile
import Trovenna.view

// A panel that lets the scene behind it shine through, and keeps touches from it.
Rectangle {
    radius: Theme.radius * 1.5
    color: Qt.alpha(Theme.night, 0.92)
    border { width: 2; color: Qt.alpha(Theme.line, 0.8) }

    Shield { anchors.fill: parent }
}
