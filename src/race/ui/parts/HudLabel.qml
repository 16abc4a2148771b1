import QtQuick
import Trovenna.controls

// Fixed words in the capitals of the race's graphics.
Label {
    font { family: Theme.titleFont; pixelSize: Theme.smallSize; letterSpacing: 1.5 }
}
