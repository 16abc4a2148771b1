import QtQuick
import Trovenna.controls
import Trovenna.economy

PopupView {
    id: root

    panelWidth: 1360

    ItemDetailsView { width: parent.width; control: root.screen.item }
    GameText {
        width: parent.width
        height: 84
        control: root.screen.txtPrice
        baseColour: Theme.gold
        baseSize: Theme.titleSize
        baseAlignment: Text.AlignHCenter
        font.weight: Font.Bold
    }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnCancel; text: "Cancel sale"; kind: "danger"; implicitWidth: 340 },
        GameButton { control: root.screen.btnSell; text: "Sell"; implicitWidth: 340 },
        GameButton { control: root.screen.btnBuy; text: "Buy"; implicitWidth: 340 }
    ]
}
