import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    // A card with a picture, a few words and its button.
    component Option: GamePanel {
        id: card

        property alias title: name.text
        property alias hint: words.text
        required property QtObject button
        property alias buttonText: go.text
        property alias kind: go.kind
        property alias picture: stage.data

        width: (cards.width - cards.spacing * 2) / 3
        height: 780

        Item { id: stage; anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.gap } height: 380 }
        Heading { id: name; anchors { top: stage.bottom; topMargin: Theme.gap; horizontalCenter: parent.horizontalCenter } font.pixelSize: Theme.titleSize }
        Label {
            id: words
            anchors { top: name.bottom; left: parent.left; right: parent.right; margins: Theme.margin; topMargin: Theme.gap / 2 }
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
        GameButton { id: go; control: card.button; anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.gap * 1.5 } }
    }
    component Shield: Image {
        property string name
        anchors.centerIn: parent
        width: 220
        height: width
        source: "qrc:/assets/pictures/guilds/" + name + ".png"
        mipmap: true
    }

    back: screen._btnBack
    fixedTitle: "GUILD"

    Row {
        id: cards
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        spacing: Theme.gap

        Option {
            title: "Join a guild"
            hint: "Borrow its horses, run in its races and share what they win."
            button: root.screen._btnJoinGuild
            buttonText: "Join Guild"
            picture: [
                Shield { name: "guild_2"; anchors.horizontalCenterOffset: -150; rotation: -12 },
                Shield { name: "guild_3"; anchors.horizontalCenterOffset: 150; rotation: 12 },
                Shield { name: "guild_1"; width: 290 }
            ]
        }
        Option {
            title: "Found your own"
            hint: "Choose a name and a logo, and gather players as their master."
            button: root.screen._btnCreateGuild
            buttonText: "Create Guild"
            kind: "other"
            picture: [
                Shield { name: "default"; width: 290 },
                Icon { anchors { centerIn: parent; horizontalCenterOffset: 130; verticalCenterOffset: 100 } name: "ui/plus"; size: 96 }
            ]
        }
        Option {
            title: "Your horses"
            hint: "Register horses for the guild farm, or take them back to your wallet."
            button: root.screen._btnMyHorse
            buttonText: "My Horses"
            kind: "other"
            picture: Image {
                anchors.fill: parent
                source: "qrc:/assets/pictures/courses/default.jpg"
                fillMode: Image.PreserveAspectCrop
                mipmap: true
                PictureFrame {}
            }
        }
    }
}
