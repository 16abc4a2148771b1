import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

MenuWindow {
    id: root
    light: Theme.violet

    back: screen.btnBack
    title: screen.txtTitle
    tabs: Figure { control: root.screen.txtTokenId; caption: "Token ID" }
    tools: GameButton { control: root.screen.btnWithdraw; text: "Withdraw"; implicitWidth: 340 }

    HorseSheetView { anchors.centerIn: parent; width: parent.width; height: Math.min(parent.height, 800); control: root.screen.sheet }
}
