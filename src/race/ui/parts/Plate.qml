import QtQuick
import Trovenna.controls

// The smoked glass that everything over a race is written on.
Rectangle {
    radius: Theme.radius / 2
    color: Qt.alpha(Theme.night, 0.82)
}
