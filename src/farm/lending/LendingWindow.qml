import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root
    light: Theme.violet

    back: screen.btnBack
    fixedTitle: "LENDING"
    tabs: [
        GameToggle { control: root.screen.tgMarket; kind: "tab"; text: "MARKET" },
        GameToggle { control: root.screen.tgMyAsset; kind: "tab"; text: "MY ASSETS" },
        GameToggle { control: root.screen.tgMyBorrow; kind: "tab"; text: "BORROWED" },
        GameToggle { control: root.screen.tgMyLending; kind: "tab"; text: "MY LENDING" }
    ]
    tools: [
        GameInput { control: root.screen.txtSearch; hint: "Horse name"; width: 360 },
        GameButton { control: root.screen.btnSearch; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }
    ]

    FilterBar {
        id: filters

        GameDropDown { control: root.screen.filterDropDown; width: 380 }
        GameDropDown { control: root.screen.filterMyAssetDropDown; width: 380 }
        GameDropDown { control: root.screen.filterMyLendingDropDown; width: 380 }
        GameDropDown { control: root.screen.sortMarketDropDown; width: 380 }
        GameDropDown { control: root.screen.sortDropDown; width: 380 }
        GameDropDown { control: root.screen.regionDropdown; width: 300 }

        trailing: Row {
            spacing: Theme.gap * 1.5
            GameToggle { control: root.screen.btnMyHorse; kind: "switch"; text: "My horses" }
            GameToggle { control: root.screen.btnOnlyMeCanRent; kind: "switch"; text: "Only for me" }
            GameButton { control: root.screen.btnYourProfit; text: "Your profit" }
        }
    }
    PagedListView {
        anchors { top: filters.bottom; bottom: parent.bottom; topMargin: Theme.gap * 2 / 3 }
        width: parent.width
        control: root.screen.gridView
        emptyIcon: "ui/horse"
        emptyText: "No horses found" + (root.screen.tgMarket.on ? ""
            : root.screen.tgMyLending.on ? ".\nOffer one of your own under MY ASSETS."
            : root.screen.tgMyAsset.on ? ".\nThe horses that you own stand here; the MARKET has some to borrow."
            : ".\nBorrow one on the MARKET: those that share revenue cost nothing up front.")
        delegate: HorseCardView {
            control: cell.card

            FittedText { tight: true; room: 190; control: cell.txtPrice; baseColour: Theme.gold; baseSize: Theme.headSize - 4; font.weight: Font.Bold }
            data: GameText {
                x: parent.height + 8
                y: 148
                control: cell.txtType
                baseColour: Theme.muted
                baseSize: Theme.captionSize
            }
        }
    }
    GameGroup {
        anchors.centerIn: parent
        control: root.screen.objWarningLoginMetamask

        Column {
            spacing: Theme.gap
            Notice { icon: "ui/wallet"; text: "Please login by MetaMask to use this feature." }
            GameButton { anchors.horizontalCenter: parent.horizontalCenter; control: root.screen.btnLogin; text: "Login by MetaMask" }
        }
    }
}
