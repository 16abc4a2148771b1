import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.guildvault
import Trovenna.view

// A GuildVaultDonationPanel.
SubPanel {
    id: root

    title: "Donate to the vault"
    close: parts._btnClose
    panelWidth: parts.coins.shown ? 1240 : 1640

    CoinDonation { width: parent.width; control: root.parts.coins }
    Column {
        id: things

        readonly property Columns table: Columns {
            width: things.width
            all: [{ width: 52 }, { width: 56, align: Text.AlignHCenter }, { width: 88 }, {}, { width: 270 },
              { width: 170, align: Text.AlignRight }, { width: 220 }]
        }

        width: parent.width
        visible: root.parts.owned.shown
        spacing: Theme.gap / 2

        GameText { width: parent.width; control: root.parts._textChosen; baseColour: Theme.muted; baseSize: Theme.smallSize }
        PagedListView {
            width: parent.width
            height: Math.min(root.height - 430, 900)
            control: root.parts.owned
            paged: root.parts._goPaging.shown
            emptyIcon: "ui/bag"
            emptyText: "You have none of these to give"
            delegate: Surface {
                selected: cell._tgChoose.on

                TapArea {  // not around the amount, where a finger that misses the field would take the gift back
                    width: cell._ipfAmount.shown ? things.table.places[6].x - Theme.gap / 2 : parent.width
                    height: parent.height
                    onClicked: cell._tgChoose.Press()
                }
                TableCell {
                    columns: things.table
                    column: 0
                    GameToggle { anchors.verticalCenter: parent.verticalCenter; control: cell._tgChoose }
                }
                TableText { columns: things.table; column: 1; control: cell._textNo; baseColour: Theme.muted; baseSize: Theme.smallSize }
                TableCell {
                    columns: things.table
                    column: 2
                    GameImage { anchors.centerIn: parent; width: 88; height: 88; control: cell._imgAvatar; placeholder: "qrc:/assets/icons/ui/gift.png" }
                }
                TableCell {
                    columns: things.table
                    column: 3

                    Column {
                        anchors.verticalCenter: parent.verticalCenter
                        width: parent.width

                        GameText { width: parent.width; control: cell._textName; baseSize: Theme.rowSize; font.weight: Font.DemiBold }
                        GameText { width: parent.width; control: cell._textType; baseSize: Theme.captionSize; baseColour: Theme.muted }
                    }
                }
                TableCell {
                    columns: things.table
                    column: 4

                    GameImage { anchors.verticalCenter: parent.verticalCenter; width: 56; height: 56; control: cell._imgRarity }
                    GameText { x: 68; height: parent.height; control: cell._textRarity; baseSize: Theme.smallSize }
                }
                TableCell {
                    columns: things.table
                    column: 5
                    visible: cell._ipfAmount.shown
                    Figure {
                        anchors.verticalCenter: parent.verticalCenter
                        width: parent.width
                        align: Text.AlignRight
                        caption: "You have"
                        control: cell._textAvailableAmount
                    }
                }
                TableCell {
                    columns: things.table
                    column: 6
                    GameInput {
                        anchors.verticalCenter: parent.verticalCenter
                        width: parent.width
                        control: cell._ipfAmount
                        tick: cell._tgChoose
                        hint: "Amount"
                    }
                }
            }
        }
    }

    buttons: [
        GameButton { control: root.parts._btnCancel; text: "Cancel"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.parts._btnDonate; text: "Donate"; implicitWidth: 340 }
    ]
}
