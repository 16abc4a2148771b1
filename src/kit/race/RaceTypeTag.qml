import QtQuick
import Trovenna.controls
import Trovenna.kit

// A RaceTypeTagElement.
WidgetView {
    id: root

    readonly property color colour: ({ FREE: Theme.turf, ORVA: Theme.gold, TALIN: Theme.sky, LICENSE: Theme.violet })[parts.txtRaceType.text] ?? Theme.muted

    implicitWidth: badge.width
    implicitHeight: badge.height

    StatusBadge { id: badge; control: root.parts.txtRaceType; colour: root.colour }
    Tap { control: root.parts.btnShowInfo }
}
