import QtQuick
import Trovenna.view

// An area to drag from. Put a button inside it, not under it, and that still takes taps. In a list, give `axes`
// the one that the list doesn't scroll along.
Item {
    id: root

    required property QtObject control
    property int axes: Qt.Horizontal | Qt.Vertical  // along which a drag can begin

    DragHandler {
        id: handler
        target: null
        enabled: root.control.interactable
        xAxis.enabled: root.axes & Qt.Horizontal
        yAxis.enabled: root.axes & Qt.Vertical
        grabPermissions: PointerHandler.CanTakeOverFromItems | PointerHandler.ApprovesCancellation

        function follow() {
            finger.x = centroid.position.x
            finger.y = centroid.position.y
            root.control.Move(link.ToScreen(centroid.position))
        }
        onCentroidChanged: if (active) follow()
        onGrabChanged: (change, point) => {
            if (change === PointerDevice.GrabExclusive) {
                root.control.Begin(link.ToScreen(centroid.pressPosition))
                follow()
            } else if (change === PointerDevice.UngrabExclusive || change === PointerDevice.CancelGrabExclusive) {
                const control = root.control  // a drop may take this item away
                if (change === PointerDevice.UngrabExclusive) finger.Drag.drop()
                control.End()
            }
        }
    }
    Item {
        id: finger
        Drag.active: root.control.dragged
        Drag.source: root.control
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
