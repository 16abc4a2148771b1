import QtQuick
import Trovenna.controls
import Trovenna.kit

// The columns of a table, shared by its heading and its rows. Each is { title, width, align }; those without a width
// share what is left.
//
//     Columns { id: table; width: list.width; all: [{ title: "Horse" }, { title: "Prize", width: 200, align: Text.AlignRight }] }
//     TableHeading { columns: table }
//     Surface { TableCell { columns: table; column: 1; GameText { ... } } }
QtObject {
    property var all: []
    property real width

    readonly property var places: {
        const fixed = all.reduce((sum, column) => sum + (column.width ?? 0), 0)
        const loose = all.filter(column => column.width === undefined).length
        const share = (width - fixed - Theme.gap * (all.length + 1)) / Math.max(1, loose)
        let x = Theme.gap
        return all.map(column => {
            const place = { x: x, width: column.width ?? share, align: column.align ?? Text.AlignLeft }
            x += place.width + Theme.gap
            return place
        })
    }
}
