import QtQuick
import Trovenna.controls
import Trovenna.kit

// What a value means, in small capitals.
Label {
    font { pixelSize: Theme.captionSize; capitalization: Font.AllUppercase; letterSpacing: 1.5; weight: Font.DemiBold }
    elide: Text.ElideRight
}
