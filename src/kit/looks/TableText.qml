import QtQuick
import Trovenna.controls
import Trovenna.kit

// A label that fills one column of a row. Numbers, which stand on the right or in the middle, shrink rather than lose a
// digit or reach into the next column.
GameText {
    required property Columns columns
    required property int column
    readonly property var place: columns.places[column]
    readonly property bool isNumber: place.align !== Text.AlignLeft

    x: isNumber ? place.x + (place.width - width) * (place.align === Text.AlignRight ? 1 : 0.5) : place.x
    width: isNumber ? implicitWidth : place.width
    height: parent.height
    transformOrigin: place.align === Text.AlignRight ? Item.Right : Item.Center
    scale: isNumber ? Math.min(1, place.width / Math.max(1, implicitWidth)) : 1
    baseAlignment: place.align
    baseSize: Theme.rowSize
}
