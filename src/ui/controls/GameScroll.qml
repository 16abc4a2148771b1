import QtQuick
import Trovenna.controls
import Trovenna.view

// Content that may be longer than its window.
Flickable {
    id: root

    required property QtObject control
    default property alias items: column.data

    clip: true
    boundsBehavior: Flickable.StopAtBounds
    contentHeight: column.height
    interactive: control.scrolls && contentHeight > height
    onContentHeightChanged: control.LaidOut(contentHeight)
    onMovementEnded: control.Moved(contentHeight > height ? contentY / (contentHeight - height) : 0)

    Column { id: column; width: root.width }

    Connections {
        target: root.control
        function onPositionChanged() { root.contentY = Math.max(0, root.contentHeight - root.height) * root.control.position }
    }
    MoreFollows { parent: root; flickable: root }
    ScrollThumb { parent: root; flickable: root }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
