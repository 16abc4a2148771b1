import QtQuick
import Trovenna.controls

// The same rows as Qt Quick alone would show them.
ListView {
    id: root

    required property var records

    component Plain: Text {
        width: 120
        color: Theme.text
        font { family: Theme.textFont; pixelSize: Theme.textSize }
        verticalAlignment: Text.AlignVCenter
        elide: Text.ElideRight
    }

    width: 1920
    height: 1150  // twelve rows, as many as a GameList keeps for a screen
    clip: true
    cacheBuffer: 0
    model: records
    delegate: Row {
        id: row
        required property var modelData
        height: 100
        Plain { text: row.modelData[0] }
        Plain { text: row.modelData[1] }
        Plain { text: row.modelData[2] }
        Plain { text: row.modelData[3] }
        Plain { text: row.modelData[4] }
        Plain { text: row.modelData[5] }
        Plain { text: row.modelData[6] }
        Plain { text: row.modelData[7] }
        Plain { text: row.modelData[8] }
        Plain { text: row.modelData[9] }
        Plain { text: row.modelData[10] }
        Plain { text: row.modelData[11] }
        Plain { text: row.modelData[12] }
        Plain { text: row.modelData[13] }
        Plain { text: row.modelData[14] }
    }
}
