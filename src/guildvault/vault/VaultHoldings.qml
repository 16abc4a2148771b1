import QtQuick
import Trovenna.controls
import Trovenna.kit

// The vault's tab of the GuildVaultSettingWindow.
Item {
    id: root

    required property var screen
    readonly property bool ofItems: screen._tgNft.on
    readonly property bool named: ofItems || screen._tgNonNft.on
    readonly property Columns table: Columns {
        width: root.width
        all: [{ title: "No.", width: 70, align: Text.AlignHCenter }, { width: 84 }, { title: "Type", width: 170 },
              { title: root.named ? "Item" : "" }, { title: root.ofItems ? "Rarity" : "", width: root.ofItems ? 270 : 0 },
              ...["Quantity", "In use", "Total reward"].map(title => ({ title: title, width: root.named ? 220 : 340, align: Text.AlignRight })),
              { width: root.ofItems ? 48 : 0 }]
    }

    FilterBar {
        id: bar

        GameToggle { control: root.screen._tgCoin; kind: "segment"; text: "Coin" }
        GameToggle { control: root.screen._tgNft; kind: "segment"; text: "NFT Item" }
        GameToggle { control: root.screen._tgNonNft; kind: "segment"; text: "Booster" }
        GameToggle { control: root.screen._tgNftTicket; kind: "segment"; text: "Ticket" }
        trailing: [
            GameDropDown { control: root.screen._dropdownTypeForNftTab; width: 260 },
            GameDropDown { control: root.screen._dropdownRarityForNftTab; width: 330; rowsInSight: 6 },
            GameButton { control: root.screen._btnDonate; text: "Donate"; implicitWidth: 280 }
        ]
    }
    TableHeading { id: heading; bare: list.bare; anchors { top: bar.bottom; topMargin: Theme.gap / 2 } columns: root.table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.screen._guildVaultSettingScrollView
        emptyIcon: "ui/vault"
        emptyText: "The vault holds none of these yet"
        delegate: Surface {
            button: cell._btnShowDetail

            TableText { columns: root.table; column: 0; control: cell._textNo; baseColour: Theme.muted }
            TableCell {
                columns: root.table
                column: 1
                GameImage { anchors.centerIn: parent; width: 80; height: 80; control: cell._imgIcon; placeholder: "qrc:/assets/icons/ui/gift.png" }
            }
            TableText { columns: root.table; column: 2; control: cell._textType; baseColour: root.named ? Theme.muted : Theme.text; font.weight: Font.DemiBold }
            TableText { columns: root.table; column: 3; control: cell._textItem; font.weight: Font.DemiBold }
            TableCell {
                columns: root.table
                column: 4

                GameImage { anchors.verticalCenter: parent.verticalCenter; width: 56; height: 56; control: cell._imgRarity }
                GameText { x: 68; height: parent.height; control: cell._textRarity; baseSize: Theme.smallSize }
            }
            TableText { columns: root.table; column: 5; control: cell._textQuantity; baseColour: Theme.gold; font.weight: Font.Bold }
            TableText { columns: root.table; column: 6; control: cell._textInUse }
            TableText { columns: root.table; column: 7; control: cell._textTotalReward }
            TableCell {
                columns: root.table
                column: 8
                Icon { anchors.centerIn: parent; visible: cell._btnShowDetail.shown; name: "ui/arrow_right"; size: 40; opacity: 0.7 }
            }
        }
    }
}
