import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

// A RaceStatusElement.
Surface {
    id: root

    required property var race  // its controls
    readonly property string status: race.txtStatus.text
    readonly property color colour: ({ LIVE: Theme.danger, WAITING: Theme.gold })[status] ?? Theme.sky

    button: race.btnRace
    border.color: status === "LIVE" ? colour : Theme.line

    WidgetView {
        id: summary
        anchors { fill: parent; margins: Theme.gap * 2 / 3 }
        control: root.race.summary

        GameText { control: summary.parts.txtRaceName; y: -2; width: tag.x - Theme.gap / 3; baseSize: Theme.smallSize; font.weight: Font.DemiBold }
        RacePicture { id: picture; anchors.bottom: parent.bottom; parts: summary.parts; width: 140; height: 96 }
        RaceGround { anchors { left: picture.right; leftMargin: Theme.gap * 2 / 3; top: picture.top } parts: summary.parts }
        StatusBadge { anchors { left: picture.right; leftMargin: Theme.gap * 2 / 3; bottom: parent.bottom } control: root.race.txtStatus; colour: root.colour }
        RaceTypeTag { id: tag; anchors { right: parent.right; top: parent.top; topMargin: -8 } control: summary.parts.raceType }
    }
}
