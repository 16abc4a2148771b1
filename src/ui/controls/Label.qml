import QtQuick
import Trovenna.controls

// A text that never changes, such as the name of a field.
Text {
    color: Theme.muted
    font.family: Theme.textFont
    font.pixelSize: Theme.smallSize
    verticalAlignment: Text.AlignVCenter
}
