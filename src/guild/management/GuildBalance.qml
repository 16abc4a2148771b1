import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A GuildBalanceView.
WidgetView {
    id: root

    component Purse: Surface {
        id: purse
        property string currency
        property alias caption: figure.caption
        property alias control: figure.control

        width: parent.width
        height: 210
        TapArea { anchors.fill: parent; enabled: !purse.selected; onClicked: root.parts.btnSwitchcurrency.Press() }
        Icon { id: coin; x: Theme.margin; anchors.verticalCenter: parent.verticalCenter; size: 130; name: "currency/" + purse.currency }
        Figure {
            id: figure
            anchors { left: coin.right; leftMargin: Theme.gap * 1.5; verticalCenter: parent.verticalCenter }
            width: purse.width - x - Theme.gap
            size: Theme.titleSize
        }
    }
    component Card: GamePanel {
        property alias title: heading.text
        default property alias items: column.data

        width: 800
        height: 660
        Column {
            id: column
            anchors { fill: parent; margins: Theme.margin }
            spacing: Theme.gap
            Heading { id: heading }
        }
    }

    Row {
        anchors.centerIn: parent
        spacing: Theme.gap

        Card {
            title: "GUILD REVENUE"
            Purse { currency: "ORVA_NEW"; caption: "Orva"; control: root.parts.textOwningOrva; selected: root.parts.textCurrencyKind.text === "ORVA" }
            Purse { currency: "TALIN_NEW"; caption: "Talin"; control: root.parts.textOwningTalin; selected: root.parts.textCurrencyKind.text === "TALIN" }
        }
        Card {
            title: "WITHDRAW TO YOUR BALANCE"
            Row {
                spacing: Theme.gap * 2 / 3
                GameInput { control: root.parts.inputField; title: "Amount"; width: 400 }
                GameButton {
                    anchors.bottom: parent.bottom
                    width: 288
                    control: root.parts.btnSwitchcurrency
                    label: root.parts.textCurrencyKind
                    icon: "qrc:/assets/icons/ui/swap.png"
                    kind: "other"
                }
            }
            Surface {
                width: parent.width
                height: 170
                GameImage { id: chosen; x: Theme.gap * 1.5; anchors.verticalCenter: parent.verticalCenter; control: root.parts.imgCurrencyIcon }
                Figure {
                    anchors { left: chosen.right; leftMargin: Theme.gap; verticalCenter: parent.verticalCenter }
                    width: 500
                    caption: "You will get"
                    control: root.parts.outputField
                    size: Theme.titleSize
                }
            }
            GameButton { width: parent.width; control: root.parts.btnWithdraw; text: "Withdraw" }
        }
    }
}
