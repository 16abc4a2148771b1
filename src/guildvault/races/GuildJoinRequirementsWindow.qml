import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root
    light: Theme.turf

    // One condition: a figure to read, and a field while it is edited.
    component Condition: GamePanel {
        id: card

        required property QtObject control
        property alias picture: image.source
        property alias icon: symbol.name
        property alias name: heading.text
        property alias meaning: words.text

        width: 760
        height: 640

        Image {
            id: image
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.gap }
            height: 300
            fillMode: Image.PreserveAspectCrop
            asynchronous: true

            Rectangle {
                anchors.fill: parent
                gradient: Gradient {
                    GradientStop { position: 0.35; color: "transparent" }
                    GradientStop { position: 0.95; color: Theme.night }
                }
            }
            Row {
                anchors { left: parent.left; bottom: parent.bottom; margins: Theme.gap * 2 / 3 }
                spacing: Theme.gap * 2 / 3
                Icon { id: symbol; size: 60 }
                Heading { id: heading; height: symbol.height }
            }
            PictureFrame {}
        }
        Caption { id: least; anchors { top: image.bottom; topMargin: Theme.gap * 1.5; horizontalCenter: parent.horizontalCenter } text: "At least" }
        GameInput {
            id: field
            anchors { top: least.bottom; topMargin: Theme.gap; horizontalCenter: parent.horizontalCenter }
            width: 360
            control: card.control
            hint: "0"
            opacity: control.readOnly ? 0 : 1
            enabled: !control.readOnly
        }
        Label {
            anchors.centerIn: field
            visible: card.control.readOnly
            text: card.control.text || "---"
            color: Theme.text
            font { pixelSize: Theme.hugeSize; weight: Font.Bold }
        }
        Label {
            id: words
            anchors { left: parent.left; right: parent.right; top: field.bottom; bottom: parent.bottom; margins: Theme.gap }
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }

    back: screen._btnBack
    confirm: screen._btnSave
    fixedTitle: "JOIN REQUIREMENTS"

    Column {
        anchors.centerIn: parent
        spacing: Theme.gap * 1.5

        Label {
            anchors.horizontalCenter: parent.horizontalCenter
            text: "To enter a race of this guild, a player needs both:"
            color: Theme.text
            font.pixelSize: Theme.textSize
        }
        Row {
            spacing: Theme.margin
            Condition {
                control: root.screen._ipfHorseInGuild
                picture: "qrc:/assets/pictures/courses/SEOUL.jpg"
                icon: "ui/horse"
                name: "Horses in the guild"
                meaning: "Own horses that stand in this guild's farm"
            }
            Condition {
                control: root.screen._ipfTotalNormalRacesJoined
                picture: "qrc:/assets/pictures/courses/TOKYO.jpg"
                icon: "ui/finish"
                name: "Total normal races joined"
                meaning: "Special races and guild races don't count"
            }
        }
        Item {
            width: parent.width
            height: Theme.touch
            Row {
                anchors.centerIn: parent
                spacing: Theme.gap
                GameButton { control: root.screen.btnRetry; icon: "qrc:/assets/icons/ui/refresh.png"; text: "Try again"; kind: "other"; implicitWidth: 400 }
                GameButton { control: root.screen._btnEdit; text: "Edit"; implicitWidth: 400 }
            }
            GameButton { anchors.centerIn: parent; control: root.screen._btnSave; text: "Save"; implicitWidth: 400 }
        }
    }
}
