import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// What can be done stands in the head, the horse below it, and at the foot what it does for its guild.
MenuWindow {
    id: root
    light: Theme.turf

    back: screen._btnBack
    status: screen.txtLendingStatus
    tabs: GameButton { control: root.screen._btnShowMyHorseInfo; icon: "qrc:/assets/icons/ui/horse.png"; kind: "other" }
    tools: [
        GuildHorseButtonRow { control: root.screen.buttons },
        GameButton { control: root.screen.btnCancel; text: "Remove from blacklist" }
    ]

    HorseSheetView { width: parent.width; anchors { top: parent.top; bottom: figures.top; bottomMargin: Theme.gap * 2 / 3 } control: root.screen.horse }

    Row {
        id: figures
        anchors.bottom: parent.bottom
        spacing: Theme.gap * 2 / 3

        GamePanel {
            width: root.body.width - rental.width - revenue.width - career.width - 3 * figures.spacing
            height: career.height

            Column {
                anchors {
                    left: parent.left
                    right: parent.right
                    leftMargin: Theme.gap * 1.25
                    rightMargin: Theme.gap / 2
                    verticalCenter: parent.verticalCenter
                }
                spacing: Theme.gap
                Figure { width: parent.width; size: Theme.smallSize; smallest: 0.75; caption: "Guild"; control: root.screen._txtGuildTagAndName }
                Figure { width: parent.width; size: Theme.smallSize; caption: "Token ID"; control: root.screen._txtTokenId }
            }
        }
        GuildHorseRentalView { id: rental; control: root.screen.rental }
        GuildHorseRevenueView { id: revenue; width: 370; control: root.screen.revenue }
        GuildHorseCareerView { id: career; width: 440; control: root.screen.career }
    }
}
