import QtQuick
import Trovenna.controls

// An evening sky over a strip of ground, against which the dark gallopers can be seen.
Rectangle {
    radius: Theme.radius
    gradient: Gradient {
        GradientStop { position: 0; color: Theme.raised }
        GradientStop { position: 0.3; color: Qt.darker(Theme.violet, 2.6) }
        GradientStop { position: 0.76; color: Theme.goldPressed }
        GradientStop { position: 0.77; color: Qt.darker(Theme.turf, 2.6) }
        GradientStop { position: 1; color: Qt.darker(Theme.turf, 4) }
    }
}
