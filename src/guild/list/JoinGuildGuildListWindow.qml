import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guild

MenuWindow {
    id: root
    light: Theme.turf

    readonly property Columns table: Columns {
        width: root.body.width
        all: [{ title: "Guild" }, { title: "Master", width: 320 }, { title: "Members", width: 140, align: Text.AlignRight },
              { title: "Horses", width: 120, align: Text.AlignRight }, { title: "Career", width: 240, align: Text.AlignRight },
              { title: "Win rate", width: 270, align: Text.AlignRight }]
    }

    back: screen._btnBack
    title: screen._txtTitle
    tools: [
        GameToggle { control: root.screen._toggleMyGuildHorse; kind: "switch"; text: "With my horses" },
        GameDropDown { control: root.screen._sortDropDown; width: 380 },
        GameButton { control: root.screen._btnSearch; kind: "other"; icon: "qrc:/assets/icons/ui/search.png"; text: "Search" }
    ]

    TableHeading { id: heading; bare: list.bare; columns: root.table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen._joinGuildScrollView
        emptyIcon: "ui/guild"
        emptyText: root.screen._txtMessageNodata.text
        delegate: Surface {
            button: cell._btn

            TableCell {
                columns: root.table
                column: 0

                GuildEmblem { id: logo; anchors.verticalCenter: parent.verticalCenter; width: 104; control: cell._imgGuildLogo }
                Column {
                    anchors { left: logo.right; leftMargin: Theme.gap / 2; right: parent.right; verticalCenter: parent.verticalCenter }

                    GameText { width: parent.width; control: cell._txtGuildTagAndName; baseSize: Theme.rowSize; font.weight: Font.Bold }
                    GameText { control: cell._txtGuildLevel; baseSize: Theme.smallSize; baseColour: Theme.gold }
                }
            }
            TableText {
                id: master
                columns: root.table
                column: 1
                control: cell._txtGuildMasterName
                baseColour: Theme.sky
                baseSize: Theme.smallSize
                fontSizeMode: Text.HorizontalFit  // a wallet address stands for a master without a name
                minimumPixelSize: Theme.captionSize

                Tap { anchors.rightMargin: Math.max(0, master.width - Math.max(master.contentWidth, Theme.touch)); control: cell._btnShowGuildMasterInfo }
            }
            TableText { columns: root.table; column: 2; control: cell._txtGuildMember }
            TableText { columns: root.table; column: 3; control: cell._txtGuildHorse }
            TableText { columns: root.table; column: 4; control: cell._txtGuildCareer; baseSize: Theme.smallSize }
            TableText { columns: root.table; column: 5; control: cell._txtGuildWinRate; baseSize: Theme.smallSize }
        }
    }
}
