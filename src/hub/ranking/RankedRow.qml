import QtQuick
import Trovenna.controls
import Trovenna.kit

// A row of a ranking, with its RankPlace in the first column.
Surface {
    id: root

    required property QtObject place
    required property Columns columns

    WidgetView {
        anchors.fill: parent
        control: root.place

        Item {
            anchors { fill: parent; margins: 3 }
            opacity: root.place.parts.imgMedal.shown ? 0.26 : 0.1
            GameImage { anchors.fill: parent; control: root.place.parts.imgBackground; fillMode: Image.Stretch }
        }
        TableCell {
            columns: root.columns
            column: 0
            GameImage { anchors.centerIn: parent; control: root.place.parts.imgMedal }
            GameText { anchors.centerIn: parent; control: root.place.parts.txtRank; font.family: Theme.titleFont; baseColour: Theme.muted }
        }
    }
}
