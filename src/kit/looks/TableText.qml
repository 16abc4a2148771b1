import QtQuick
import Trovenna.controls
import Trovenna.kit

// A label that fills one column of a row. Numbers, which stand on the right, shrink rather than lose a digit.
GameText {
    required property Columns columns
    required property int column
    readonly property var place: columns.places[column]
    readonly property bool isNumber: place.align === Text.AlignRight

    x: isNumber ? place.x + place.width - width : place.x
    width: isNumber ? implicitWidth : place.width
    height: parent.height
    transformOrigin: Item.Right
    scale: isNumber ? Math.min(1, place.width / Math.max(1, implicitWidth)) : 1
    baseAlignment: place.align
    baseSize: Theme.rowSize
}
