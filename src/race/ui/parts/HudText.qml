import QtQuick
import Trovenna.controls

// A label in the capitals of the race's graphics.
GameText {
    baseSize: Theme.headSize
    font { family: Theme.titleFont; letterSpacing: 1 }
}
