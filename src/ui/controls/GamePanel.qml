import QtQuick
import Trovenna.controls

// The surface that content stands on.
Rectangle {
    radius: Theme.radius * 1.5
    color: Theme.panel
    border { width: 2; color: Theme.line }
}
