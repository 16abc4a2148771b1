import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub
import Trovenna.view

// A RaceDetailElement.
Surface {
    id: root

    required property var race  // its controls
    required property Columns columns
    readonly property var summary: race.summary.parts

    component Author: Mark {
        anchors.verticalCenter: parent.verticalCenter
        size: 40
        TapArea { anchors.fill: parent; onClicked: parent.control.Press() }
    }

    button: race.btnDetail

    WidgetView { anchors.fill: parent; control: root.race.summary }
    TableCell {
        columns: root.columns
        column: 0
        RacePicture { anchors { fill: parent; topMargin: 14; bottomMargin: 14 } parts: root.summary }
    }
    TableCell {
        columns: root.columns
        column: 1
        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width
            spacing: 8

            GameText { control: root.summary.txtRaceName; width: parent.width; baseSize: Theme.textSize + 2; font.weight: Font.Bold }
            Row {
                spacing: Theme.gap / 2
                GameImage {
                    control: root.race.imgRegion
                    width: 156
                    height: 38
                    fillMode: Image.Stretch
                    GameText { control: root.race.txtCourse; x: 18; width: 130; height: parent.height; baseSize: Theme.captionSize; font.weight: Font.Bold }
                }
                RaceGround { anchors.verticalCenter: parent.verticalCenter; parts: root.summary }
                Mark { anchors.verticalCenter: parent.verticalCenter; control: root.race.jackpot; name: "status/jackpot"; size: 40 }
                Author { control: root.race.btnAuthor; name: "ui/user" }
                Author { control: root.race.btnGuildAuthor; name: "status/GUILD_FARM" }
            }
        }
    }
    TableCell { columns: root.columns; column: 2; RaceTypeTag { anchors.centerIn: parent; control: root.summary.raceType } }
    TableCell {
        columns: root.columns
        column: 3
        RaceFactors { anchors.verticalCenter: parent.verticalCenter; control: root.race.factors; columns: 4; size: 54; touchHeight: 59 }
        RaceWeatherIcon { anchors { right: parent.right; verticalCenter: parent.verticalCenter } control: root.race.weather }
    }
    TableText {
        columns: root.columns
        column: 4
        control: root.race.txtEntry
        baseColour: control.text === "FREE" ? Theme.turf : Theme.text
        font.weight: Font.DemiBold
    }
    TableText { columns: root.columns; column: 5; control: root.race.txtPrize; baseColour: Theme.gold; baseSize: Theme.textSize + 2; font.weight: Font.Bold }
    TableCell {
        columns: root.columns
        column: 6

        Column {
            anchors.centerIn: parent
            spacing: 6
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: root.race.txtRegistered.shown
                spacing: Theme.gap / 2
                Icon { name: "ui/gate"; size: 38 }
                GameText { control: root.race.txtRegistered; baseSize: Theme.rowSize; font.weight: Font.DemiBold }
            }
            WidgetView {
                control: root.race.gatesTaken
                width: 180
                height: 12
                Rectangle { anchors.fill: parent; radius: 6; color: Theme.night }
                Rectangle { width: parent.width * parent.control.fill; height: parent.height; radius: 6; color: Theme.turf }
            }
        }
        StatusBadge {
            anchors.centerIn: parent
            control: root.race.txtStatus
            colour: ({ Live: Theme.danger, SCHEDULING: Theme.sky, CANCELED: Theme.muted })[control.text] ?? Theme.gold
        }
        GameText {
            anchors.centerIn: parent
            width: 200
            control: root.race.txtCloseDate
            baseSize: Theme.smallSize
            baseAlignment: Text.AlignHCenter
            wrapMode: Text.WordWrap
        }
    }
}
