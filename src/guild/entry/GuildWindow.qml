import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    component Door: GuildDoor { width: doors.doorWidth; height: doors.doorHeight }
    component RaceDoor: GameButton { kind: "other"; textSize: Theme.smallSize; width: (raceMenu.width - raceMenu.spacing) / 2 }

    back: screen.btnBack
    fixedTitle: "GUILD"
    tools: [
        GameButton { control: root.screen.btnMyHorse; kind: "other"; icon: "qrc:/assets/icons/ui/horse.png"; text: "My Horses" },
        GameButton { control: root.screen.btnGuildList; kind: "other"; icon: "qrc:/assets/icons/ui/search.png"; text: "Guild List" }
    ]

    Spinner { anchors.centerIn: parent; width: 132; visible: !root.screen.goContent.shown && !root.screen.btnRetry.shown }
    LoadFailure { retry: root.screen.btnRetry; text: "The guild could not be loaded" }

    GameGroup {
        anchors.fill: parent
        implicitWidth: 0
        implicitHeight: 0
        control: root.screen.goContent

        GuildInformationView { id: guild; height: parent.height; control: root.screen.informationElement }
        Rectangle {
            id: races
            readonly property bool open: root.screen.btnGuildCurrentRace_Expand.shown
            anchors { left: guild.right; leftMargin: Theme.gap; right: parent.right }
            height: Math.max(Theme.touch * 2 + Theme.gap * 2.5, parent.height * 0.27)
            radius: Theme.radius
            gradient: Gradient {
                GradientStop { position: 0; color: tap.pressed ? Theme.gold : Qt.lighter(Theme.gold, 1.2) }
                GradientStop { position: 1; color: Theme.goldPressed }
            }

            Image {
                anchors { right: parent.right; top: parent.top; bottom: parent.bottom; margins: Theme.gap / 2 }
                width: height * 1.9
                visible: !races.open
                source: "qrc:/assets/pictures/gallopers.png"
                mipmap: true
            }
            Column {
                id: raceTitle
                anchors { left: parent.left; leftMargin: Theme.gap * 1.5; verticalCenter: parent.verticalCenter }

                Heading { text: "GUILD RACE"; color: Theme.goldInk; font.pixelSize: Theme.hugeSize }
                Label { text: races.open ? "Tap to close" : "Prizes from the vault"; color: Theme.goldInk; font.weight: Font.DemiBold }
            }
            Tap { id: tap; control: root.screen.btnGuildRace }
            Grid {
                id: raceMenu
                anchors { left: raceTitle.right; right: parent.right; margins: Theme.gap; verticalCenter: parent.verticalCenter }
                columns: 2
                spacing: Theme.gap / 2

                RaceDoor { control: root.screen.btnGuildCurrentRace_Expand; text: "Current Races" }
                RaceDoor { control: root.screen.btnGuildRaceHistory_Expand; text: "Race History" }
                RaceDoor { control: root.screen.btnGuildJoinRequirement_Expand; text: "Requirements" }
                RaceDoor { control: root.screen.btnGuildCreateRace_Expand; text: "Create Race" }
            }
        }
        Flow {
            id: doors
            readonly property int doorWidth: (width - spacing * 2) / 3
            readonly property real doorHeight: (height - spacing * 2) / 3
            anchors { left: races.left; right: parent.right; top: races.bottom; topMargin: Theme.gap; bottom: parent.bottom }
            spacing: Theme.gap * 2 / 3

            Door { control: root.screen.btnMyGuild; icon: "ui/guild"; colour: Theme.turf; title: "My Guild"; hint: "Results and revenue" }
            Door { control: root.screen.btnGuildInfo; icon: "ui/horse"; colour: Theme.turf; title: "Guild Farm"; hint: "Horses and members" }
            Door { control: root.screen.btnMyProfile; icon: "ui/user"; colour: Theme.turf; title: "My Profile"; hint: "Role and career" }
            Door { control: root.screen.btnGuildVault; icon: "ui/vault"; colour: Theme.violet; title: "Vault"; hint: "Donate prizes" }
            Door {
                control: root.screen.btnGuildRankingOfContributor
                icon: "ui/ranking"
                colour: Theme.violet
                title: "Contributors"
                hint: "Who gave the most"
            }
            Door { control: root.screen.btnGuildManagement; icon: "ui/users"; title: "Management"; hint: "Applications, blacklists" }
            Door {
                // Without the master's two tiles it has its line to itself.
                width: root.screen.btnGuildRewardTemplate.shown ? doors.doorWidth : doors.width
                control: root.screen.btnGuildSetting
                icon: "ui/settings"
                title: "Settings"
                hint: "Logo, name and shares"
            }
            Door { control: root.screen.btnGuildRewardTemplate; icon: "ui/gift"; colour: Theme.violet; title: "Reward Templates"; hint: "Prizes for races" }
            Door { control: root.screen.btnGoUpgradeGuildScreen; icon: "ui/arrow_up"; title: "Upgrade"; hint: "Reach the next level" }
        }
    }
}
