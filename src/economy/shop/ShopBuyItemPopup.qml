import QtQuick
import Trovenna.controls
import Trovenna.economy
import Trovenna.kit

PopupView {
    id: root
    emblem: "ui/shop"
    colour: Theme.gold

    fixedTitle: "Buy item"
    panelWidth: 1120
    confirm: screen.btnBuyAmount

    GameText { width: parent.width; control: root.screen.txtDescription; baseAlignment: Text.AlignHCenter; wrapMode: Text.Wrap }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.margin

        ItemCardView { height: 340; control: root.screen.card }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            width: amount.width
            spacing: Theme.gap

            Row {
                id: amount
                spacing: Theme.gap / 2

                AmountStepper { field: root.screen.inputAmount; less: root.screen.btnMinus; more: root.screen.btnAdd }
                GameButton { control: root.screen.btnMax; text: "Max"; kind: "other" }
            }
            PriceLine {
                text: "Price per unit"

                GameText { height: 60; control: root.screen.txtUnitPrice }
                GameText { height: 60; control: root.screen.txtCurrency }
            }
            PriceLine {
                text: "Total"

                GameText { height: 60; control: root.screen.txtTotalPrice; baseColour: Theme.gold; baseSize: Theme.headSize; font.weight: Font.Bold }
                GameText { height: 60; control: root.screen.txtTotalCurrency }
            }
        }
    }
    GameText {
        width: parent.width
        height: text === "" ? 0 : undefined
        control: root.screen.txtInfo
        baseColour: Theme.danger
        baseSize: Theme.smallSize
        baseAlignment: Text.AlignHCenter
    }
    GameButton { anchors.horizontalCenter: parent.horizontalCenter; control: root.screen.btnRetry; text: "Try again"; kind: "other" }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnBuyAmount; text: "Buy"; implicitWidth: 340 }
    ]
}
