import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

MenuWindow {
    id: root

    readonly property Columns horses: Columns {
        width: root.body.width
        all: [{ title: "Rank", width: 120, align: Text.AlignHCenter }, { title: "Horse", width: 92 }, {}, { title: "Traits", width: 330 },
              { title: "Abilities", width: 170 }, { title: "Career", width: 170, align: Text.AlignHCenter },
              { title: "Win rate", width: 300, align: Text.AlignRight }]
    }
    readonly property Columns stables: Columns {
        width: root.body.width
        all: [{ title: "Rank", width: 140, align: Text.AlignHCenter }, { title: "Stable", width: 110 }, {},
              { title: "Career", width: 340, align: Text.AlignRight }, { title: "Win rate", width: 380, align: Text.AlignRight }]
    }

    back: screen.m_btnBack
    fixedTitle: "LEADERBOARD"
    tabs: Tabs { control: root.screen.tabs }
    tools: GameText { control: root.screen.m_textRankInfo; baseSize: Theme.smallSize; baseColour: Theme.muted }

    Column {
        id: head
        width: parent.width

        FilterBar {
            Segments { control: root.screen.period; width: 520 }
            trailing: [
                GameToggle { control: root.screen.m_toggleShowFilters; kind: "switch"; text: "Filters" },
                GameDropDown { control: root.screen.m_dropdownRegion; width: 320 }
            ]
        }
        LeaderboardFilterView { width: parent.width; control: root.screen.filters }
        TableHeading { visible: root.screen.topHorses.shown; bare: horseList.bare; columns: root.horses }
        TableHeading { visible: root.screen.topUsers.shown; columns: root.stables }
    }
    PagedListView {
        id: horseList
        anchors { top: head.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen.topHorses
        emptyIcon: "ui/trophy"
        emptyText: "No Horse Ranked"
        delegate: HorseRankRow { horse: cell; columns: root.horses }
    }
    PagedListView {
        anchors { top: head.bottom; bottom: own.top; bottomMargin: Theme.gap * 2 / 3 }
        width: parent.width
        control: root.screen.topUsers
        emptyIcon: "ui/trophy"
        emptyText: "No User Ranked"
        delegate: StableRankRow { stable: cell; columns: root.stables }
    }
    GameRows {
        id: own
        anchors.bottom: parent.bottom
        width: parent.width
        height: 118
        control: root.screen.m_userRank
        delegate: StableRankRow { stable: cell; columns: root.stables; height: 118; own: true }
    }
}
