import QtQuick
import Trovenna.controls
import Trovenna.kit

// The ground of a row or a card. With a button it can be tapped.
Rectangle {
    id: root

    property QtObject button: null
    property bool selected: false
    property bool own: false  // it is about the player
    readonly property bool down: tap.item?.pressed ?? false

    radius: Theme.radius
    color: down ? Theme.line : own ? Theme.ownRow : Theme.row
    border { width: selected ? 4 : 2; color: selected ? Theme.gold : own ? Theme.turf : Theme.raised }

    Loader {
        id: tap
        anchors.fill: parent
        active: root.button !== null
        sourceComponent: Tap { control: root.button }
    }
}
