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

    text: !control.rich ? control.text
        : (control.sized ? "<style>a { color: " + linkColor + " }</style>" : "") + control.Html(font.pixelSize)
    textFormat: !control.rich ? Text.PlainText : control.sized ? Text.RichText : Text.StyledText
    color: control.colour.valid ? control.colour : baseColour
    font.family: Theme.textFont
    font.pixelSize: control.fontSize > 0 ? control.fontSize : baseSize
    horizontalAlignment: control.alignment !== 0 ? control.alignment : baseAlignment
    verticalAlignment: Text.AlignVCenter
    elide: control.sized || wrapMode !== Text.NoWrap ? Text.ElideNone : Text.ElideRight
    clip: control.rich && truncated  // a picture would stay behind the ellipsis
    linkColor: Theme.gold
    onLinkActivated: link => control.linkPressed(link)

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
