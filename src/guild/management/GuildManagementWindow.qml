import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    back: screen.btnBack
    fixedTitle: "MANAGEMENT"
    confirm: screen.guildBalanceView.shown ? screen.guildBalanceView.parts.btnWithdraw : null
    tabs: [
        GameToggle { control: root.screen.tgApplication; kind: "tab"; text: "APPLICATIONS" },
        GameToggle { control: root.screen.tgUserBlacklist; kind: "tab"; text: "USER BLACKLIST" },
        GameToggle { control: root.screen.tgHorseBlacklist; kind: "tab"; text: "HORSE BLACKLIST" },
        GameToggle { control: root.screen.tgGuildBalance; kind: "tab"; text: "GUILD BALANCE" }
    ]
    tools: GameButton { control: root.screen.btnSearch; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }

    GuildMemberTable {
        anchors.fill: parent
        control: root.screen.scrollViewUser
        withHorses: false
        emptyIcon: root.screen.tgApplication.on ? "ui/users" : "ui/ban"
        emptyText: root.screen.tgApplication.on ? "NO APPLICATION" : "NO BLACKLIST"
    }
    PagedListView {
        anchors.fill: parent
        control: root.screen.scrollViewHorse
        emptyIcon: "ui/ban"
        emptyText: "NO BLACKLIST"
        delegate: GuildHorseRow { controls: cell }
    }
    GuildBalance { anchors.fill: parent; control: root.screen.guildBalanceView }

    GameGroup { anchors.centerIn: parent; control: root.screen.objLoading; Spinner { width: 132 } }
    LoadFailure { retry: root.screen.btnRetry; text: "The balance could not be loaded" }
    GameGroup {
        anchors.centerIn: parent
        control: root.screen.objNoPermission
        Notice {
            icon: "ui/lock"
            text: root.screen.tgGuildBalance.on ? "Only the guild master has access" : "Only the guild master and the managers have access"
        }
    }
}
