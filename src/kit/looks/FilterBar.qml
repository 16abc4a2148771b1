import QtQuick
import Trovenna.controls
import Trovenna.kit

// The line of filters over a list: its children from the left, `trailing` at the right.
Item {
    default property alias items: leading.data
    property alias trailing: last.data

    width: parent.width
    height: Theme.touch

    Row { id: leading; spacing: Theme.gap * 2 / 3 }
    Row { id: last; anchors.right: parent.right; spacing: Theme.gap * 2 / 3 }
}
