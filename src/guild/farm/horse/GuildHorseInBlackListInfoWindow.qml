import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    back: screen._btnBack
    status: screen.txtLendingStatus
    tools: [
        GuildHorseButtonRow { control: root.screen.buttons },
        GameButton { control: root.screen.btnCancel; text: "Remove from blacklist" }
    ]

    Row {
        anchors.centerIn: parent
        spacing: Theme.margin * 1.25

        HorseAvatar {
            anchors.verticalCenter: parent.verticalCenter
            width: 680
            control: root.screen._horseAvatarUIController
            frame: root.screen.txtBlockSince.shown ? Theme.danger : Theme.line

            Column {
                anchors { right: parent.right; top: parent.top; margins: 10 }
                spacing: 4
                Mark { control: root.screen.objNewRecordIcon; name: "status/new_record"; size: 80 }
                Mark { control: root.screen.objVipPassIcon; name: "status/vip_pass"; size: 80 }
            }
        }
        Column {
            id: facts
            anchors.verticalCenter: parent.verticalCenter
            width: 1040
            spacing: Theme.gap * 1.25

            Row {
                spacing: Theme.gap / 2
                FittedText {
                    tight: true
                    room: facts.width - 150
                    smallest: 0.75
                    control: root.screen._txtHorseName
                    baseSize: Theme.titleSize
                    font.weight: Font.Bold
                }
                GameImage { anchors.verticalCenter: parent.verticalCenter; width: 60; height: 60; control: root.screen._imgGender }
                GameImage { anchors.verticalCenter: parent.verticalCenter; width: 60; height: 60; control: root.screen._imgFlag }
            }
            Grid {
                columns: 2
                spacing: Theme.gap * 1.25
                Item {
                    width: owner.width
                    height: owner.height
                    Figure { id: owner; width: 560; caption: "Owner"; smallest: 0.75; control: root.screen._txtOwner }
                    Tap { control: root.screen.m_btnShowOwnerInfo }
                }
                Figure { caption: "Token ID"; control: root.screen._txtTokenId }
                Figure { width: 560; caption: "Blacklisted since"; control: root.screen.txtBlockSince }
                Figure { width: 560; caption: "Guild"; smallest: 0.75; control: root.screen._txtGuildTagAndName }
            }
            GuildHorseCareerView { width: facts.width; control: root.screen.career }
            Row {
                spacing: Theme.gap * 1.25
                GuildHorseRentalView { control: root.screen.rental }
                GuildHorseRevenueView { width: 370; control: root.screen.revenue }
            }
        }
    }
}
