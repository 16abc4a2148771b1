import QtQuick
import Trovenna.controls
import Trovenna.kit

PopupView {
    id: root
    emblem: "ui/gift"
    colour: Theme.turf

    fixedTitle: "Confirm donation"
    panelWidth: 1080

    Item {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: !root.screen._goMultiItems.shown
        width: 168
        height: 168
        GameImage { anchors.fill: parent; control: root.screen._imgItemIcon; placeholder: "qrc:/assets/icons/ui/gift.png" }
    }
    GameGroup {
        anchors.horizontalCenter: parent.horizontalCenter
        control: root.screen._goSingleItem

        Row {
            spacing: 10

            GameText { control: root.screen._textDonationItemAmount }
            GameText { control: root.screen._textDonationItemName; width: Math.min(implicitWidth, 460) }
        }
    }
    GameGroup {
        anchors.horizontalCenter: parent.horizontalCenter
        control: root.screen._goMultiItems
        Label { text: "You're donating all the items you have chosen"; color: Theme.text; font.pixelSize: Theme.textSize }
    }
    Label { anchors.horizontalCenter: parent.horizontalCenter; text: "What is in the guild's vault can't be taken back. Are you sure?" }

    buttons: [
        GameButton { control: root.screen._btnNo; text: "No"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen._btnYes; text: "Yes"; implicitWidth: 340 }
    ]
}
