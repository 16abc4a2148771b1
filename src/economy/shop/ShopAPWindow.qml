import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.widgets

MenuWindow {
    id: root
    light: Theme.gold

    component Balance: CoinAmount {
        anchors.verticalCenter: parent.verticalCenter
        framed: true
    }

    back: screen.btnBack
    fixedTitle: "SHOP"
    tools: [
        Balance { control: root.screen.txtOrva; currency: "ORVA_NEW" },
        Balance { control: root.screen.txtTalin; currency: "TALIN_NEW" },
        Balance { control: root.screen.txtSeko; currency: "SEKO" },
        GameButton { control: root.screen.btnSearch; label: root.screen.txtSearch; text: "Search"; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }
    ]

    Flickable {
        id: side
        width: 360
        height: parent.height
        contentHeight: tree.height
        boundsBehavior: Flickable.StopAtBounds
        clip: true

        TreeMenuView { id: tree; width: side.width; control: root.screen.menu }
    }
    Item {
        anchors { fill: parent; leftMargin: side.width + Theme.gap }

        GameGroup {
            id: filters
            z: 1
            width: parent.width
            height: Theme.touch
            control: root.screen.objFilters

            FilterBar {
                GameDropDown { control: root.screen.rarity; width: 300; rowsInSight: 6 }
                GameDropDown { control: root.screen.distributor; width: 360 }
                GameToggle { control: root.screen.yourItems; text: "Your items" }
                trailing: GameDropDown { control: root.screen.sort; width: 360; rowsInSight: 7 }
            }
        }
        PagedListView {
            anchors { fill: parent; topMargin: filters.height + Theme.gap * 2 / 3 }
            control: root.screen.items
            emptyIcon: "ui/shop"
            emptyText: "No items available"
            delegate: ItemCardView {
                control: cell.card

                Loader {
                    anchors { centerIn: parent; verticalCenterOffset: -50 }
                    active: cell.card.parts.imgItem.source === ""
                    sourceComponent: Spinner { width: 72 }
                }
            }
        }
        WidgetView {
            anchors.fill: parent
            control: root.screen.objLoginMetamask

            Column {
                anchors.centerIn: parent
                spacing: Theme.gap

                Notice { icon: "ui/wallet"; text: "Armor and skins are bought with a wallet.\nPlease login by MetaMask to use this feature." }
                GameButton { anchors.horizontalCenter: parent.horizontalCenter; control: root.screen.btnLogin; text: "Login by MetaMask" }
            }
        }
        WidgetView {
            anchors.fill: parent
            control: root.screen.objComingSoon

            Notice { anchors.centerIn: parent; icon: "ui/clock"; text: "Coming soon" }
        }
    }
}
