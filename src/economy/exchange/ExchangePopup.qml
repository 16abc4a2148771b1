import QtQuick
import Trovenna.controls
import Trovenna.kit

PopupView {
    id: root
    emblem: "ui/swap"
    colour: Theme.sky

    // One currency with the player's balance; what it holds is the amount.
    component Side: Surface {
        id: side

        property QtObject icon
        property QtObject label
        property QtObject balance

        width: parent.width
        height: 160

        GameImage { id: coin; x: Theme.gap; anchors.verticalCenter: parent.verticalCenter; width: 108; height: 108; control: side.icon }
        Column {
            anchors { left: coin.right; leftMargin: Theme.gap; verticalCenter: parent.verticalCenter }

            GameText { control: side.label; baseSize: Theme.headSize; font.weight: Font.Bold }
            GameText { width: 420; control: side.balance; baseSize: Theme.smallSize; baseColour: Theme.muted }
        }
    }

    title: screen.txtTitle
    typesAtOnce: true
    panelWidth: 1140
    bodySpacing: Theme.gap / 2
    confirm: [screen.btnExchange, screen.btnWithdraw, screen.btnDeposit].find(button => button.shown) ?? null

    Side {
        icon: root.screen.imgFrom
        label: root.screen.txtFrom
        balance: root.screen.txtFromBalance

        GameInput {
            anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
            width: 420
            control: root.screen.input
            hint: "Amount"
        }
    }
    Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "ui/arrow_down"; size: 56 }
    Side {
        icon: root.screen.imgTo
        label: root.screen.txtTo
        balance: root.screen.txtToBalance

        GameText {
            anchors { right: parent.right; rightMargin: Theme.margin; verticalCenter: parent.verticalCenter }
            width: 420 - Theme.margin
            control: root.screen.txtOutput
            baseColour: Theme.gold
            baseSize: Theme.headSize
            font.weight: Font.Bold
        }
    }
    GameText { width: parent.width; topPadding: Theme.gap / 2; control: root.screen.txtRate; baseSize: Theme.smallSize; baseAlignment: Text.AlignHCenter }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnExchange; text: "Exchange"; implicitWidth: 340 },
        GameButton { control: root.screen.btnWithdraw; text: "Claim"; implicitWidth: 340 },
        GameButton { control: root.screen.btnDeposit; text: "Deposit"; implicitWidth: 340 }
    ]
}
