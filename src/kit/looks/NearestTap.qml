import QtQuick
import Trovenna.controls

// Presses the small things of a repeater, of which each names its button as `pressable`. Every one can be hit from a
// finger's width around it; between two of them the tap goes to the nearer one.
MouseArea {
    id: root

    required property Repeater things
    property QtObject target: null

    function distance(thing, x, y) {
        const place = mapFromItem(thing, thing.width / 2, thing.height / 2)
        const isInReach = Math.abs(place.x - x) <= Math.max(Theme.touch, thing.width) / 2 && Math.abs(place.y - y) <= Math.max(Theme.touch, thing.height) / 2
        return isInReach && thing.pressable.interactable ? Math.hypot(place.x - x, place.y - y) : Infinity
    }

    anchors { fill: parent; leftMargin: -Theme.gap / 2; rightMargin: -Theme.gap / 2 }
    onPressed: mouse => {
        const all = Array.from({ length: things.count }, (_, place) => things.itemAt(place))
        const distances = all.map(thing => distance(thing, mouse.x, mouse.y))
        const shortest = Math.min(...distances)
        mouse.accepted = shortest < Infinity  // or it is for what lies below
        target = mouse.accepted ? all[distances.indexOf(shortest)].pressable : null
    }
    onClicked: target.Press()
}
