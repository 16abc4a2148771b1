import QtQuick
import Trovenna.controls
import Trovenna.kit

// A fixed heading inside a window.
Label {
    color: Theme.gold
    font { family: Theme.titleFont; pixelSize: Theme.headSize; letterSpacing: 2 }
}
