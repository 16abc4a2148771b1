import QtQuick
import Trovenna.controls
import Trovenna.economy
import Trovenna.kit

PopupView {
    id: root
    emblem: "ui/shop"
    colour: Theme.gold

    fixedTitle: "Sell item"
    panelWidth: 1160
    confirm: screen.btnOffer
    typesAtOnce: true

    GameText { width: parent.width; control: root.screen.txtDescription; baseAlignment: Text.AlignHCenter; wrapMode: Text.Wrap }
    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.margin

        ItemCardView { anchors.verticalCenter: parent.verticalCenter; height: 340; control: root.screen.card }
        Column {
            width: 700
            spacing: Theme.gap * 2 / 3

            Segments { width: parent.width; control: root.screen.coin }
            GameInput { width: parent.width; control: root.screen._ipfSellPrice; hint: "Your price" }
            PriceLine { text: "Shop fee"; GameText { control: root.screen.txtFee } }
            PriceLine { text: "You receive"; GameText { control: root.screen.txtReceive; baseColour: Theme.gold; font.weight: Font.Bold } }
        }
    }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnOffer; text: "Sell"; implicitWidth: 340 }
    ]
}
