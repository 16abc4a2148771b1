import QtQuick

// Its children in a column, which scrolls where it is longer than `longest`.
Item {
    id: root

    required property real longest
    default property alias items: column.data
    property alias spacing: column.spacing

    height: Math.min(column.height, longest)

    data: [
        Flickable {
            id: scroller
            anchors.fill: parent
            contentHeight: column.height
            boundsBehavior: Flickable.StopAtBounds
            interactive: contentHeight > height
            clip: interactive
            onContentHeightChanged: contentY = 0

            Column { id: column; width: root.width }
        },
        MoreFollows { flickable: scroller },
        ScrollThumb { flickable: scroller; x: root.width + Theme.gap / 3 }
    ]
}
