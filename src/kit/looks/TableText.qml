import QtQuick
import Trovenna.controls
import Trovenna.kit

// A label that fills one column of a row.
GameText {
    required property Columns columns
    required property int column

    x: columns.places[column].x
    width: columns.places[column].width
    height: parent.height
    baseAlignment: columns.places[column].align
    baseSize: Theme.rowSize
}
