import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    back: screen.btnBack
    fixedTitle: "GUILD INFO"
    tabs: [
        GameToggle { control: root.screen.tgHorseFarm; kind: "tab"; text: "GUILD FARM" },
        GameToggle { control: root.screen.tgHorseOwner; kind: "tab"; text: "HORSE OWNERS" },
        GameToggle { control: root.screen.tgMember; kind: "tab"; text: "MEMBERS" }
    ]
    tools: GameButton { control: root.screen.btnPutToGuild; text: "Put horse to guild" }

    FilterBar {
        id: filters

        GameDropDown { control: root.screen.dropdownSort; width: 420; rowsInSight: 6 }
        GameDropDown { control: root.screen.dropDownRegion; width: 320 }
        trailing: Row {
            spacing: Theme.gap * 1.5
            GameToggle { control: root.screen.btnMyHorse; kind: "switch"; text: "My horses" }
            GameToggle { control: root.screen.btnOnMarket; kind: "switch"; text: "On market" }
            GameButton { control: root.screen.btnSearch; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }
        }
    }
    GuildMemberTable {
        anchors { top: filters.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen.scrollViewMember
        emptyText: "No players found"
    }
    PagedListView {
        anchors { top: filters.bottom; bottom: parent.bottom; topMargin: Theme.gap * 2 / 3 }
        width: parent.width
        control: root.screen.scrollViewHorseFarm
        emptyIcon: "ui/horse"
        emptyText: "No horses found"
        delegate: GuildHorseRow { controls: cell }
    }
}
