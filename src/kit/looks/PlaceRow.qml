import QtQuick
import Trovenna.controls
import Trovenna.kit

// A row of a ranking, tinted by its place. The first column holds a medal, or else the number.
Surface {
    id: root

    required property Columns columns
    required property QtObject tint
    required property QtObject medal
    required property QtObject number

    Item {
        anchors { fill: parent; margins: 3 }
        opacity: root.medal.shown ? 0.26 : 0.1
        GameImage { anchors.fill: parent; control: root.tint; fillMode: Image.Stretch }
    }
    TableCell {
        columns: root.columns
        column: 0
        GameImage { anchors.centerIn: parent; control: root.medal }
        FittedText { anchors.centerIn: parent; tight: true; room: parent.width; control: root.number; font.family: Theme.titleFont; baseColour: Theme.muted }
    }
}
