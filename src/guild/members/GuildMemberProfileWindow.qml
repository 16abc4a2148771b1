import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    component Line: GameText { width: parent.width; baseAlignment: Text.AlignHCenter }
    component Deed: GameButton { kind: "other"; textSize: Theme.rowSize }
    component Rate: Column {
        property alias caption: name.text
        property alias value: rate.control
        property alias bar: bar.control
        property alias colour: bar.colour

        width: parent.width
        spacing: Theme.gap / 2
        Item {
            width: parent.width
            height: rate.height
            Caption { id: name; anchors.verticalCenter: parent.verticalCenter }
            GameText { id: rate; anchors.right: parent.right; font.weight: Font.DemiBold }
        }
        GameBar { id: bar; width: parent.width }
    }

    back: screen.btnBack
    title: screen.txtTitle

    GamePanel {
        id: who
        anchors { top: parent.top; bottom: deeds.top; bottomMargin: deeds.width > 0 ? Theme.gap : -deeds.height }
        width: 640

        Column {
            anchors.centerIn: parent
            width: parent.width - Theme.margin * 2
            spacing: Theme.gap * 0.75

            Portrait {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 320
                control: root.screen.imgAvatar
                placeholder: "qrc:/assets/pictures/users/default.png"
                frame: Theme.gold
            }
            Line { control: root.screen.txtUserName; baseSize: Theme.headSize; font.weight: Font.Bold; fontSizeMode: Text.HorizontalFit; minimumPixelSize: 28 }
            StatusBadge { anchors.horizontalCenter: parent.horizontalCenter; control: root.screen.txtUserRole }
            GameGroup { control: root.screen.objGuildName; width: parent.width; Line { control: root.screen.txtGuildName } }
            Line { control: root.screen.txtJoinDate; baseSize: Theme.smallSize }
            Line { control: root.screen.txtUserAddress; baseSize: Theme.smallSize; baseColour: Theme.muted }
        }
    }
    GamePanel {
        anchors { left: who.right; leftMargin: Theme.gap; right: parent.right; top: who.top; bottom: who.bottom }

        Column {
            id: record
            anchors.centerIn: parent
            width: parent.width - Theme.margin * 2
            spacing: Theme.gap * 0.75

            Heading { text: "RACE RECORD" }
            Row {
                readonly property real share: (record.width - spacing * 3) / 4
                spacing: Theme.gap * 2 / 3
                GuildCount { width: parent.share; icon: "ui/finish"; caption: "Races"; control: root.screen.txtTotalRace }
                GuildCount { width: parent.share; icon: "rank/rank_1"; caption: "1st"; control: root.screen.txtFirstCount }
                GuildCount { width: parent.share; icon: "rank/rank_2"; caption: "2nd"; control: root.screen.txtSecondCount }
                GuildCount { width: parent.share; icon: "rank/rank_3"; caption: "3rd"; control: root.screen.txtThirdCount }
            }
            Rate { caption: "Win rate"; value: root.screen.txtWinRate; bar: root.screen.winProgress }
            Rate { caption: "Place rate"; value: root.screen.txtPlaceRate; bar: root.screen.placeProgress; colour: Theme.turf }
            GameGroup {
                control: root.screen.objGuildHorse
                Column {
                    topPadding: Theme.gap
                    spacing: record.spacing
                    Heading { text: "GUILD HORSES" }
                    Row {
                        readonly property real share: (record.width - spacing) / 2
                        spacing: Theme.gap * 2 / 3
                        GuildCount { width: parent.share; icon: "ui/horse"; caption: "In the guild farm"; control: root.screen.txtTotalHorseInGuild }
                        GuildCount { width: parent.share; icon: "ui/handshake"; caption: "Rented"; control: root.screen.txtRentedHorse }
                    }
                }
            }
        }
    }
    Row {
        id: deeds
        anchors { right: parent.right; bottom: parent.bottom }
        height: Theme.touch
        spacing: Theme.gap * 2 / 3

        Deed { control: root.screen.btnLeaveGuild; text: "Leave guild"; icon: "qrc:/assets/icons/ui/logout.png"; kind: "danger" }
        Deed { control: root.screen.btnSendBlacklist; text: "Blacklist"; icon: "qrc:/assets/icons/ui/ban.png" }
        Deed { control: root.screen.btnRemoveFromGuild; text: "Kick"; icon: "qrc:/assets/icons/ui/logout.png" }
        Deed { control: root.screen.btnCedeGuildMaster; text: "Cede mastery"; icon: "qrc:/assets/icons/ui/crown.png" }
        Deed { control: root.screen.btnDemoteToMember; text: "Demote to member"; icon: "qrc:/assets/icons/ui/arrow_down.png" }
        Deed { control: root.screen.btnPromoteToManager; text: "Promote to manager"; kind: "main" }
        Deed { control: root.screen.btnReject; text: "Reject"; width: 320 }
        Deed { control: root.screen.btnApprove; text: "Approve"; kind: "main"; width: 320 }
        Deed { control: root.screen.btnCancel; text: "Remove from blacklist"; kind: "main" }
    }
}
