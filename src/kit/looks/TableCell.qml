import QtQuick
import Trovenna.controls
import Trovenna.kit

// The place of one column in a row of a table.
Item {
    required property Columns columns
    required property int column
    readonly property int align: columns.places[column].align

    x: columns.places[column].x
    width: columns.places[column].width
    height: parent.height
}
