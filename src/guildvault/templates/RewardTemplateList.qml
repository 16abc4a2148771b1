import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guildvault

// The templates' tab of the GuildVaultSettingWindow.
Item {
    id: root

    required property var screen
    readonly property Columns table: Columns {
        width: root.width
        all: [{ title: "No.", width: 70, align: Text.AlignHCenter }, { title: "Package code" },
              { title: "NFT", icon: "item/ARMOR", width: 150, align: Text.AlignRight },
              { title: "Booster", icon: "booster/ENERGY", width: 220, align: Text.AlignRight },
              { title: "Ticket", icon: "ticket/GOLD", width: 200, align: Text.AlignRight },
              { title: "Coin", icon: "currency/ORVA_NEW", width: 260, align: Text.AlignRight },
              { width: root.screen._btnCreateRewardPackage.shown ? 250 : 0 }]
    }

    FilterBar {
        id: bar

        GameButton { control: root.screen._btnSearch; icon: "qrc:/assets/icons/ui/search.png"; text: "Search"; kind: "other" }
        GameDropDown { control: root.screen._dropdownSortWithPackageCodeNameOrder; width: 340; hint: "Sort" }
        trailing: [
            Label { height: Theme.touch; visible: create.visible && !create.control.interactable; text: "A guild keeps 24 templates at most" },
            GameButton { id: create; control: root.screen._btnCreateRewardPackage; text: "Create template" }
        ]
    }
    PicturedHeading { id: heading; bare: list.bare; anchors { top: bar.bottom; topMargin: Theme.gap / 2 } columns: root.table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen._guildRewardSettingScrollView
        emptyIcon: "ui/gift"
        emptyText: "No reward templates to show"
        delegate: Surface {
            TableText { columns: root.table; column: 0; control: cell._textNo; baseColour: Theme.muted }
            TableText { columns: root.table; column: 1; control: cell._textRewardCode; font.weight: Font.DemiBold }
            TableText { columns: root.table; column: 2; control: cell._textNftAmount }
            TableText { columns: root.table; column: 3; control: cell._textNonNftAmount }
            TableText { columns: root.table; column: 4; control: cell._textNftTicketAmount }
            TableText { columns: root.table; column: 5; control: cell._textCointAmount; baseColour: Theme.gold }
            Row {
                anchors { right: parent.right; rightMargin: Theme.gap / 2; verticalCenter: parent.verticalCenter }
                spacing: Theme.gap / 2

                GameButton { control: cell._btnEdit; icon: "qrc:/assets/icons/ui/edit.png"; kind: "quiet" }
                GameButton { control: cell._btnDelete; icon: "qrc:/assets/icons/ui/trash.png"; kind: "quiet" }
            }
        }
    }
}
