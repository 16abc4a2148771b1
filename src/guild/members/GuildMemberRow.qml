import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

// A GuildMemberElement.
Surface {
    id: root

    required property var member  // its controls
    required property GuildMemberColumns columns

    button: member.btnClick

    TableCell {
        columns: root.columns
        column: 0
        PlayerPortrait { anchors.centerIn: parent; control: root.member.imgAvatar; button: root.member.m_btnShowUserInfo }
    }
    TableCell {
        id: names
        columns: root.columns
        column: 1
        Column {
            anchors.verticalCenter: parent.verticalCenter
            spacing: 2
            Row {
                spacing: Theme.gap / 2
                FittedText {
                    anchors.verticalCenter: parent.verticalCenter
                    control: root.member.txtName
                    room: names.width - 60
                    tight: true
                    smallest: 0.75
                    font.weight: Font.DemiBold
                }
                Mark { control: root.member.objVipPassIcon; name: "status/vip_pass" }
            }
            GameText { control: root.member.txtRole; baseSize: Theme.captionSize; font.weight: Font.DemiBold }
        }
    }
    TableCell {
        columns: root.columns
        column: 2
        Column {
            anchors.verticalCenter: parent.verticalCenter
            GameText { control: root.member.txtGuildHorseTitle; baseSize: Theme.captionSize; baseColour: Theme.muted }
            Row {
                visible: root.member.txtGuildHorse.shown
                spacing: Theme.gap / 2
                Icon { anchors.verticalCenter: parent.verticalCenter; name: "ui/horse"; size: 36; opacity: 0.6 }
                GameText { control: root.member.txtGuildHorse; baseSize: Theme.rowSize; font.weight: Font.DemiBold }
            }
        }
    }
    TableText { columns: root.columns; column: 3; control: root.member.txtCareer; font.weight: Font.DemiBold }
    TableText { columns: root.columns; column: 4; control: root.member.txtWinRate; font.weight: Font.DemiBold }
    TableCell {
        columns: root.columns
        column: 5
        Row {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            GameButton { control: root.member.btnManage; text: "Manage"; kind: "other"; textSize: Theme.smallSize; width: 220 }
            GameButton { control: root.member.btnApprove; text: "Approve"; kind: "other"; textSize: Theme.smallSize; width: 220 }
            GameButton { control: root.member.btnCancel; text: "Unblock"; kind: "other"; textSize: Theme.smallSize; width: 220 }
        }
    }
}
