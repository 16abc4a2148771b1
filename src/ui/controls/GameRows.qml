import QtQuick
import Trovenna.controls
import Trovenna.view

// The rows of a Rows control. The delegate shows one row and gets its controls as `cell` and its place as `index`.
// A row is as high as its delegate says. `layout` is one of:
//   "column"  one below the other, each as wide as this item
//   "grid"    `columns` of them side by side, sharing this item's width
//   "row"     side by side, each as wide as it says
//   "flow"    the same, in as many lines as they need
//   "free"    each is as large as this item and places what it shows itself
Item {
    id: root

    required property QtObject control
    property Component delegate
    property string layout: "column"
    property int columns: 2
    property real spacing: 0
    property real rowSpacing: spacing  // between the lines of a grid

    readonly property Item holder: layout === "free" ? root : layout === "flow" ? flow : grid

    implicitWidth: layout === "row" ? grid.implicitWidth : 0
    implicitHeight: layout === "flow" ? flow.implicitHeight : grid.implicitHeight

    Grid {
        id: grid
        rows: root.layout === "row" ? 1 : -1
        columns: root.layout === "row" ? -1 : root.layout === "grid" ? root.columns : 1
        columnSpacing: root.spacing
        rowSpacing: root.rowSpacing
        verticalItemAlignment: root.layout === "row" ? Grid.AlignVCenter : Grid.AlignTop
    }
    Flow { id: flow; width: root.width; spacing: root.spacing }

    Repeater {
        parent: root.holder
        model: root.control.cells
        onItemRemoved: (index, item) => item.active = false  // at once: its bindings must not see the controls go
        delegate: Loader {
            id: slot
            required property var cell  // seen by the delegate, as its context
            required property int index
            required property QtObject cellPlacement
            width: root.layout === "row" || root.layout === "flow" ? undefined
                : root.layout === "grid" ? (root.width + root.spacing) / root.columns - root.spacing : root.width
            height: root.layout === "free" ? root.height : undefined
            sourceComponent: root.delegate
            transform: place.shift
            ControlLink { id: place; control: slot.cellPlacement; item: slot }
        }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
