import QtQuick
import Trovenna.controls
import Trovenna.kit

// A CoinDonationForm.
WidgetView {
    id: root

    component Purse: Surface {
        id: purse

        required property QtObject control
        required property string coin
        required property string currency
        required property string current

        width: (parent.width - Theme.gap * 2) / 3
        height: 132
        selected: coin === current

        Icon { x: 18; anchors.verticalCenter: parent.verticalCenter; name: "currency/" + purse.currency; size: 72 }
        Figure { x: 106; anchors.verticalCenter: parent.verticalCenter; width: parent.width - x - 12; caption: "Your " + purse.coin; control: purse.control }
    }

    implicitHeight: column.height

    Column {
        id: column
        width: parent.width
        spacing: Theme.gap * 1.25

        Row {
            width: parent.width
            spacing: Theme.gap

            Purse {
                control: root.parts._textOwningOrva
                button: root.parts.ORVA
                coin: "ORVA"
                currency: "ORVA_NEW"
                current: root.parts._textCurrencyKind.text
            }
            Purse {
                control: root.parts._textOwningTalin
                button: root.parts.TALIN
                coin: "TALIN"
                currency: "TALIN_NEW"
                current: root.parts._textCurrencyKind.text
            }
            Purse { control: root.parts._textOwningSeko; button: root.parts.SEKO; coin: "SEKO"; currency: "SEKO"; current: root.parts._textCurrencyKind.text }
        }
        Row {
            spacing: Theme.gap

            GameInput {
                width: column.width - change.width - Theme.gap
                control: root.parts._ipfInputDonation
                title: "Amount"
                leftInset: 100

                GameImage { x: 20; anchors { bottom: parent.bottom; bottomMargin: 16 } width: 64; height: 64; control: root.parts._imgCurrency }
            }
            GameButton {
                id: change
                anchors.bottom: parent.bottom
                width: (column.width - Theme.gap * 2) / 3
                control: root.parts._btnSwitchCurrency
                label: root.parts._textCurrencyKind
                icon: "qrc:/assets/icons/ui/swap.png"
                kind: "other"
            }
        }
        Item {
            width: parent.width
            height: 48

            GameGroup {
                control: root.parts._goWaningForDonateSeko

                Icon { name: "ui/warning" }
                Label { x: 64; height: 48; text: "Keep some SEKO: your wallet needs it to pay its fees."; color: Theme.gold }
            }
        }
    }
}
