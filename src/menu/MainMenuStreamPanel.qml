import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.menu

ScreenView {
    id: root

    readonly property real gap: Theme.gap * 2 / 3

    WidgetView {
        anchors.fill: parent
        control: root.screen.uncovered

        HomeTopBar { id: bar; width: parent.width; screen: root.screen }
        Item {
            anchors { top: bar.bottom; topMargin: Theme.lane; bottom: dock.top; bottomMargin: Theme.gap; horizontalCenter: parent.horizontalCenter }
            width: parent.width - 2 * root.sideMargin

            BroadcastScreen {
                id: broadcast
                anchors { top: parent.top; bottom: strip.top; bottomMargin: Theme.gap }
                width: Math.min(parent.width - 780, height * 2)
                screen: root.screen
            }
            Column {
                id: races
                anchors { left: broadcast.right; leftMargin: Theme.gap; right: parent.right }
                spacing: root.gap

                readonly property real share: broadcast.height - spacing * 2
                readonly property real third: (width - spacing * 2) / 3
                readonly property real half: (width - spacing) / 2

                OpenRacesTile { width: parent.width; height: races.share * 0.4; control: root.screen.m_btnOpenRace }
                Row {
                    height: races.share * 0.37
                    spacing: root.gap
                    HomeTile {
                        width: races.third
                        height: parent.height
                        control: root.screen.m_btnScheduleRace
                        title: "NEXT RACES"
                        icon: "status/SCHEDULING"
                        colour: Theme.sky
                    }
                    HomeTile {
                        width: races.third
                        height: parent.height
                        control: root.screen.m_btnYourRace
                        title: "MY RACES"
                        icon: "status/OPEN"
                        colour: Theme.turf
                    }
                    HomeTile {
                        width: races.third
                        height: parent.height
                        control: root.screen.m_btnResultRace
                        title: "RESULTS"
                        icon: "status/RESULT"
                        colour: Theme.violet
                    }
                }
                Row {
                    height: races.share * 0.23
                    spacing: root.gap
                    HomeTile {
                        width: races.half
                        height: parent.height
                        wide: true
                        control: root.screen.m_btnSpecialRace
                        title: "SPECIAL RACE"
                        icon: "status/jackpot"
                        colour: Theme.danger
                    }
                    HomeTile {
                        width: races.half
                        height: parent.height
                        wide: true
                        control: root.screen.m_btnShowCreateRaceUI
                        title: "CREATE RACE"
                        icon: "booster/PLUS"
                        colour: Theme.muted
                    }
                }
            }
            RaceStrip { id: strip; anchors.bottom: parent.bottom; width: parent.width; height: 172; control: root.screen.strip }
        }
        Rectangle {
            id: dock
            anchors.bottom: parent.bottom
            width: parent.width
            height: Theme.touch + Theme.gap * 2 / 3
            color: Theme.night

            Rectangle { width: parent.width; height: 2; color: Theme.raised }
            Row {
                // What the buttons share beside their contents.
                readonly property real slack:
                    (width - Array.from(children).reduce((sum, button) => sum + button.implicitWidth, 0)) / children.length
                anchors { fill: parent; leftMargin: root.sideMargin; rightMargin: root.sideMargin }
                DockButton { control: root.screen.m_btnShopAP; title: "SHOP"; icon: "status/ON_MARKET" }
                DockButton { control: root.screen.m_btnLending; title: "LENDING"; icon: "status/RENTING" }
                DockButton { control: root.screen.btnGuild; title: "GUILD"; icon: "status/GUILD_FARM" }
                DockButton { control: root.screen.m_btnLeaderBoard; title: "LEADERBOARD"; icon: "rank/rank_1" }
                DockButton { control: root.screen.m_btnShowListHorseNewRecord; title: "RECORDS"; icon: "status/new_record" }
                DockButton { control: root.screen.m_btnBalance; title: "BALANCE"; icon: "currency/SEKO" }
                DockButton { control: root.screen.m_btnWatchAndEarn; title: "WATCH & EARN"; icon: "ticket/GOLD" }
            }
        }
    }
}
