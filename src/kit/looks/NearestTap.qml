import QtQuick
import Trovenna.controls
import Trovenna.view

// Presses the small things of a repeater, of which each names its button as `pressable`. Every one can be hit from a
// finger's width around it; between two of them the tap goes to the nearer one.
TapArea {
    id: root

    required property Repeater things

    function distance(thing, from) {
        const place = mapFromItem(thing, thing.width / 2, thing.height / 2)
        const isInReach = Math.abs(place.x - from.x) <= Math.max(Theme.touch, thing.width) / 2
            && Math.abs(place.y - from.y) <= Math.max(Theme.touch, thing.height) / 2
        return isInReach && thing.pressable.interactable ? Math.hypot(place.x - from.x, place.y - from.y) : Infinity
    }
    function nearest(from) {
        const all = Array.from({ length: things.count }, (_, place) => things.itemAt(place))
        const distances = all.map(thing => distance(thing, from))
        const shortest = Math.min(...distances)
        return shortest < Infinity ? all[distances.indexOf(shortest)].pressable : null
    }

    anchors { fill: parent; leftMargin: -Theme.gap / 2; rightMargin: -Theme.gap / 2 }
    takes: place => nearest(place) !== null  // the rest is for what lies below
    onClicked: place => nearest(place)?.Press()
}
