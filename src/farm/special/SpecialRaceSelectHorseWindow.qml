import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

MenuWindow {
    id: root
    light: Theme.violet

    back: screen.btnBack
    title: screen.txtTitle
    tabs: [
        Figure { anchors.verticalCenter: parent.verticalCenter; control: root.screen.txtTotalHorse; caption: "Horse"; width: 160 },
        Figure { anchors.verticalCenter: parent.verticalCenter; control: root.screen.txtTokenId; caption: "Token ID"; width: 200 },
        GameToggle { control: root.screen.selectBox; text: "Mark" }
    ]
    tools: [
        GameDropDown { width: 330; control: root.screen.dropDownRegion },
        GameButton { control: root.screen.btnSelect; label: root.screen.txtSelect; implicitWidth: 460 },
        GameButton { control: root.screen.btnWithdraw; text: "Withdraw"; implicitWidth: 340 }
    ]

    HorseSheetView {
        anchors { top: parent.top; bottom: strip.top; bottomMargin: Theme.gap }
        width: parent.width
        control: root.screen.sheet
    }
    HorseStrip { id: strip; lists: [root.screen.strip]; previous: root.screen.btnPrevious; next: root.screen.btnNext }
}
