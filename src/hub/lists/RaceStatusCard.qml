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

        RacePicture { id: picture; parts: summary.parts; width: 124; height: 84 }
        Column {
            anchors { left: picture.right; leftMargin: Theme.gap * 2 / 3; right: parent.right; verticalCenter: picture.verticalCenter }
            spacing: 4
            GameText { control: summary.parts.txtRaceName; width: parent.width; baseSize: Theme.smallSize; font.weight: Font.DemiBold }
            RaceGround { parts: summary.parts }
        }
        StatusBadge { anchors.bottom: parent.bottom; control: root.race.txtStatus; colour: root.colour }
        RaceTypeTag { anchors { right: parent.right; bottom: parent.bottom } control: summary.parts.raceType }
    }
}
