import QtQuick
import Trovenna.controls
import Trovenna.kit

// What a value means, in small capitals.
Label {
    font { pixelSize: Theme.captionSize; capitalization: Font.AllUppercase; letterSpacing: 1; weight: Font.DemiBold }
    fontSizeMode: Text.HorizontalFit  // rather smaller than cut
    minimumPixelSize: 20
    elide: Text.ElideRight
}
