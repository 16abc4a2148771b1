import QtQuick
import Trovenna.controls
import Trovenna.kit

// The names of a table's columns.
Item {
    id: root

    required property Columns columns
    property bool bare: false  // no names while no row stands below them

    width: columns.width
    height: 52

    Repeater {
        model: root.columns.all.length
        Caption {
            required property int index
            visible: !root.bare
            x: root.columns.places[index].x
            width: root.columns.places[index].width
            height: root.height
            horizontalAlignment: root.columns.places[index].align
            text: root.columns.all[index].title ?? ""
        }
    }
}
