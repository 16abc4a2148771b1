import QtQuick
import Trovenna.controls
import Trovenna.kit

// What stands in the place of a list that has nothing to show.
Column {
    property alias icon: picture.name
    property alias text: words.text

    spacing: Theme.gap

    Icon { id: picture; anchors.horizontalCenter: parent.horizontalCenter; size: 132; opacity: 0.3 }
    Label {
        id: words
        anchors.horizontalCenter: parent.horizontalCenter
        horizontalAlignment: Text.AlignHCenter
        font.pixelSize: Theme.textSize
    }
}
