import QtQuick
import Trovenna.controls

// The heading of a screen or popup.
GameText {
    baseSize: Theme.titleSize
    baseAlignment: Text.AlignHCenter
    font.family: Theme.titleFont
    font.letterSpacing: 2
}
