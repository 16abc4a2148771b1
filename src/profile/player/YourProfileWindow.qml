import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

MenuWindow {
    id: root

    back: screen.btnBack
    fixedTitle: "PROFILE"
    tabs: Tabs { control: root.screen.tabs }
    tools: [
        GameButton { control: root.screen.btnLogout; text: "Sign out and quit"; kind: "other" },
        GameButton { control: root.screen.btnQuit; icon: "qrc:/assets/icons/ui/logout.png"; text: "Quit"; kind: "other" }
    ]

    PlayerHeaderView { id: header; height: parent.height; control: root.screen.header }

    WidgetView {
        id: horses
        anchors { fill: parent; leftMargin: header.width + Theme.gap }
        control: root.screen.horses

        FilterBar {
            GameInput { control: horses.parts.search; width: 480; hint: "Search horses" }
            GameButton { control: horses.parts.btnSearch; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }
            trailing: [
                GameDropDown { control: horses.parts.region; width: 300 },
                GameDropDown { control: horses.parts.status; width: 300 }
            ]
        }
        PagedListView {
            anchors { fill: parent; topMargin: Theme.touch + Theme.gap * 2 / 3 }
            control: horses.parts.list
            emptyIcon: "ui/horse"
            emptyText: "No horses found.\nUnder LENDING there are horses to borrow."
            delegate: ProfileHorseCard { controls: cell }
        }
    }

    WidgetView {
        id: items
        anchors.fill: horses
        control: root.screen.items

        FilterBar {
            GameInput { control: items.parts.search; width: 330; hint: "Search items" }
            GameButton { control: items.parts.btnSearch; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }
            trailing: [
                Row {
                    spacing: Theme.gap / 3
                    Repeater {
                        model: ["item/HEAD", "item/BODY", "item/LEG", "item/SKIN", "booster/DOPING", "booster/ENERGY"]
                        WidgetView {
                            id: kind
                            required property string modelData
                            control: items.parts[modelData.split("/")[1]]
                            width: Theme.touch
                            height: Theme.touch
                            Surface { anchors.fill: parent; button: kind.control; selected: kind.control.on }
                            Icon { anchors.centerIn: parent; name: kind.modelData; size: 64 }
                        }
                    }
                },
                GameDropDown { control: items.parts.type; width: 260 },
                GameDropDown { control: items.parts.rarity; width: 290 }
            ]
        }
        PagedListView {
            anchors { fill: parent; topMargin: Theme.touch + Theme.gap * 2 / 3 }
            control: items.parts.list
            emptyIcon: "ui/bag"
            emptyText: "No items found.\nThe shop sells them, and WATCH & EARN gives boosters."
            delegate: ItemCardView { control: cell.card }
        }
    }
}
