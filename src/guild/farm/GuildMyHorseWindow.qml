import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    back: screen._btnBack
    fixedTitle: "MY HORSES"
    tools: GameButton { control: root.screen._btnPutHorseToFarm; text: "Put horse to farm" }

    FilterBar {
        id: filters
        GameDropDown { control: root.screen._dropdownFilterByStatus; width: 340 }
        GameDropDown { control: root.screen._dropdownSort; width: 420 }
        GameDropDown { control: root.screen._dropdownRegion; width: 320 }
        trailing: GameButton { control: root.screen._btnSearch; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }
    }

    PagedListView {
        anchors { top: filters.bottom; bottom: parent.bottom; topMargin: Theme.gap * 2 / 3 }
        width: parent.width
        control: root.screen.horses
        emptyIcon: "ui/horse"
        emptyText: "No horses found.\nThose that you put into the farm stand here, ready to join a guild."
        delegate: GuildHorseRow { controls: cell }
    }
}
