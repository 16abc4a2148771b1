import QtQuick
import Trovenna.controls
import Trovenna.view

// A list or grid of any length. The delegate shows one cell and gets its controls as `cell`.
Item {
    id: root

    required property QtObject control
    property Component delegate
    property string emptyText
    property bool loading: false  // more is on its way

    Flickable {
        id: view
        anchors.fill: parent
        clip: true
        boundsBehavior: Flickable.DragAndOvershootBounds
        flickableDirection: root.control.horizontal ? Flickable.HorizontalFlick : Flickable.VerticalFlick
        contentWidth: root.control.horizontal ? root.control.contentLength : width
        contentHeight: root.control.horizontal ? height : root.control.contentLength

        readonly property real offset: root.control.horizontal ? contentX : contentY
        readonly property real length: root.control.horizontal ? width : height
        readonly property real breadth: ((root.control.horizontal ? height : width) + root.control.spacing)
            / root.control.columns - root.control.spacing
        onOffsetChanged: root.control.Scrolled(offset)
        onLengthChanged: root.control.SetWindowLength(length)

        Component.onCompleted: follow()
        function follow() {
            if (offset === root.control.offset) return
            if (root.control.horizontal) contentX = root.control.offset
            else contentY = root.control.offset
        }
        Connections {
            target: root.control
            function onOffsetChanged() { view.follow() }
        }

        Repeater {
            model: root.control.cells
            onItemRemoved: (index, item) => item.active = false  // at once: its bindings must not see the controls go
            delegate: Loader {
                required property var cell  // seen by the delegate, as its context
                required property real cellOffset
                required property int column
                required property bool cellShown
                readonly property real place: column * (view.breadth + root.control.spacing)
                x: root.control.horizontal ? cellOffset : place
                y: root.control.horizontal ? place : cellOffset
                width: root.control.horizontal ? root.control.cellSize : view.breadth
                height: root.control.horizontal ? view.breadth : root.control.cellSize
                visible: cellShown
                sourceComponent: root.delegate
            }
        }
    }

    MoreFollows { flickable: view; ground: Theme.night }
    ScrollThumb { flickable: view; x: root.width + 3; width: 6 }  // in the margin beside the cells

    Label {
        anchors.centerIn: parent
        visible: root.control.count === 0 && text !== "" && !root.loading
        text: root.emptyText
        font.pixelSize: Theme.textSize
    }
    BusyIcon {
        visible: root.loading
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.gap }
        width: Theme.touch
        height: Theme.touch
        RotationAnimation on rotation { running: root.loading; from: 0; to: 360; duration: 1000; loops: Animation.Infinite }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
