import QtQuick
import Trovenna.controls
import Trovenna.view

// A label with the game's markup.
Text {
    id: root

    required property QtObject control
    property color baseColour: Theme.text
    property int baseSize: Theme.textSize
    property int baseAlignment: Text.AlignLeft

    font.family: Theme.textFont
    font.pixelSize: baseSize
    verticalAlignment: Text.AlignVCenter
    clip: truncated && control.rich  // a picture would stay behind the ellipsis
    linkColor: Theme.gold

    TextLink {}
}
