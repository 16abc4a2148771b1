import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A RaceBanner.
WidgetView {
    id: root

    // A small button that tells who made the race.
    component Author: WidgetView {
        id: author
        property alias icon: picture.name
        width: 64
        height: 64
        Rectangle { anchors.fill: parent; radius: width / 2; color: Theme.raised; border { width: 2; color: Theme.line } }
        Icon { id: picture; anchors.centerIn: parent; size: 40 }
        TapArea { anchors.fill: parent; onClicked: author.control.Press() }
    }

    implicitHeight: 216

    GamePanel { anchors.fill: parent }
    GameImage {
        id: picture
        x: 16
        y: 16
        width: 300
        height: root.height - 32
        control: root.parts.imgRace
        placeholder: "qrc:/assets/pictures/courses/default.jpg"
        fillMode: Image.PreserveAspectCrop

        GameImage {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            height: 46
            control: root.parts.imgCourse
            fillMode: Image.Stretch
            GameText { anchors.centerIn: parent; control: root.parts.txtCourse; baseSize: Theme.smallSize; font { weight: Font.Bold; letterSpacing: 2 } }
        }
        Rectangle {
            anchors { right: parent.right; top: parent.top; margins: 8 }
            width: 84
            height: 84
            radius: 42
            color: Theme.shade
            RaceWeatherIcon { anchors { fill: parent; margins: 6 } control: root.parts.weather }
        }
        Mark { x: 8; y: 8; control: root.parts.objJackpot; name: "status/jackpot"; size: 84 }
        PictureFrame {}
    }

    Item {
        id: middle
        anchors { left: picture.right; right: side.left; top: picture.top; bottom: picture.bottom; leftMargin: Theme.gap * 1.25; rightMargin: Theme.gap }

        Row {
            spacing: Theme.gap / 2
            ClassBadge { control: root.parts.classBadge }
            GameText {
                width: Math.min(implicitWidth, middle.width - marks.width - 108)
                height: 84
                control: root.parts.txtName
                baseSize: Theme.headSize
                font.weight: Font.Bold
            }
            Row {
                id: marks
                anchors.verticalCenter: parent.verticalCenter
                spacing: Theme.gap / 2
                Mark { anchors.verticalCenter: parent.verticalCenter; control: root.parts.objLock; name: "ui/lock"; size: 44 }
                RaceTypeTag { anchors.verticalCenter: parent.verticalCenter; control: root.parts.tag }
                StatusBadge { anchors.verticalCenter: parent.verticalCenter; control: root.parts.txtRaceLabel; colour: Theme.violet }
                Author { control: root.parts.btnAuthor; icon: "ui/user" }
                Author { control: root.parts.btnGuildAuthor; icon: "ui/guild" }
            }
        }
        Row {
            id: figures
            readonly property real unit: middle.width / 100
            anchors { bottom: parent.bottom; bottomMargin: 4 }
            spacing: unit
            Figure { width: figures.unit * 21; control: root.parts.txtPrize; caption: "Prize" }
            Figure { width: figures.unit * 20; control: root.parts.txtEntryFee; caption: "Entry fee" }
            Figure { width: figures.unit * 18; control: root.parts.txtDistance; caption: "Distance" }
            Figure { width: figures.unit * 11; control: root.parts.txtField; caption: "Field" }
            Figure { width: figures.unit * 13; control: root.parts.txtJoined; caption: "Joined" }
            Figure { width: figures.unit * 13; control: root.parts.txtHorseNumber; caption: "Horses" }
        }
    }

    Column {
        id: side
        anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
        width: 512
        spacing: Theme.gap / 2

        RaceFactors { control: root.parts.factors }
        Surface {
            width: parent.width
            height: 108
            visible: root.parts.btnRecordHolder.shown
            button: root.parts.btnRecordHolder

            Portrait { x: 14; y: 14; width: 80; control: root.parts.imgHolder; frame: Theme.gold }
            Caption { x: 112; y: 16; text: "Record" }
            GameText {
                anchors { right: parent.right; rightMargin: Theme.gap }
                y: 12
                control: root.parts.txtHolderTime
                baseSize: Theme.smallSize
                font.weight: Font.Bold
            }
            GameText {
                x: 112
                y: 54
                width: parent.width - x - Theme.gap
                control: root.parts.txtHolderName
                baseSize: Theme.rowSize
                font.weight: Font.DemiBold
            }
        }
    }
}
