import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// A SpecialRaceDetailElement.
Surface {
    id: root

    required property var race  // its controls
    required property Columns columns
    readonly property var summary: race.summary.parts

    button: race.btnDetail

    WidgetView { anchors.fill: parent; control: root.race.summary }
    TableText { columns: root.columns; column: 0; control: root.race.txtRaceNo; baseColour: Theme.gold; font.weight: Font.Bold }
    TableCell { columns: root.columns; column: 1; RacePicture { anchors { fill: parent; topMargin: 14; bottomMargin: 14 } parts: root.summary } }
    TableCell {
        columns: root.columns
        column: 2

        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width
            spacing: 8

            GameText { control: root.summary.txtRaceName; width: parent.width; baseSize: Theme.textSize + 2; font.weight: Font.Bold }
            Row {
                spacing: Theme.gap / 2

                GameImage {
                    control: root.race.imgBGRaceCourseName
                    width: 156
                    height: 38
                    fillMode: Image.Stretch

                    GameText { control: root.race.txtRaceCouse; x: 18; width: 130; height: parent.height; baseSize: Theme.captionSize; font.weight: Font.Bold }
                }
                RaceGround { anchors.verticalCenter: parent.verticalCenter; parts: root.summary }
                Mark { control: root.race.m_goJackpotRaceInfo; name: "status/jackpot"; size: 40 }
                Mark { control: root.race.m_goUserCreateRaceIcon; name: "ui/user"; size: 40 }
            }
        }
    }
    TableCell { columns: root.columns; column: 3; RaceTypeTag { anchors.centerIn: parent; control: root.summary.raceType } }
    TableCell {
        columns: root.columns
        column: 4

        RaceFactors { anchors.verticalCenter: parent.verticalCenter; control: root.race.m_raceFactorConditions; columns: 4; size: 54; touchHeight: 59 }
        RaceWeatherIcon { anchors { right: parent.right; verticalCenter: parent.verticalCenter } control: root.race.weather }
    }
    TableText { columns: root.columns; column: 5; control: root.race.txtHorseNum; font.weight: Font.DemiBold }
    TableCell {
        columns: root.columns
        column: 6

        StatusBadge {
            anchors.centerIn: parent
            control: root.race.txtStatus
            colour: ({ "Live": Theme.danger, "STARTING SOON": Theme.sky, "SCHEDULING": Theme.sky })[control.text] ?? Theme.gold
        }
        GameText {
            anchors.centerIn: parent
            width: 200
            control: root.race.txtEndAt
            baseColour: Theme.muted
            baseSize: Theme.smallSize
            baseAlignment: Text.AlignHCenter
            wrapMode: Text.WordWrap
        }
    }
}
