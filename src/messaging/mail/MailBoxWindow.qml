import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.messaging
import Trovenna.widgets

// The mails of one kind.
MenuWindow {
    id: root
    light: Theme.gold
    back: screen._btnBack
    fixedTitle: "MAILBOX"

    component MailTab: WidgetView {
        id: tab
        property alias text: toggle.text

        width: toggle.width + (badge.visible ? badge.width - Theme.gap : 0)
        height: toggle.height
        GameToggle { id: toggle; control: tab.parts.toggle; kind: "tab" }
        StatusBadge {
            id: badge
            anchors { right: parent.right; verticalCenter: parent.verticalCenter; rightMargin: Theme.gap / 2 }
            control: tab.parts.unread
            colour: Theme.danger
        }
    }

    tabs: [
        MailTab { control: root.screen.tabRace; text: "RACE" },
        MailTab { control: root.screen.tabEvent; text: "EVENT" },
        MailTab { control: root.screen.tabSystem; text: "SYSTEM" }
    ]
    tools: GameButton { control: root.screen._btnRefresh; icon: "qrc:/assets/icons/ui/refresh.png"; kind: "other" }

    FilterBar {
        id: filters
        Segments { control: root.screen.sortDropDown }
        trailing: GameButton {
            control: root.screen._btnReadAll
            icon: "qrc:/assets/icons/ui/mail_open.png"
            text: "Mark all as read"
            kind: "other"
        }
    }
    GameScroll {
        id: list
        control: root.screen._scrollbar
        anchors { top: filters.bottom; bottom: bar.top; topMargin: Theme.gap * 2 / 3; bottomMargin: Theme.gap * 2 / 3 }
        width: parent.width

        GameRows {
            control: root.screen._emailElements
            width: list.width - Theme.gap * 2 / 3  // room for the scroll bar
            spacing: Theme.gap / 2
            delegate: MailRow { controls: cell }
        }
    }
    Notice {
        anchors.centerIn: list
        visible: root.screen._emailElements.count === 0 && !root.screen.btnRetry.shown
        icon: "ui/mail"
        text: ["No mail here", "No unread mail here", "No read mail here"][root.screen.sortDropDown.value]
    }
    LoadFailure { anchors.centerIn: list; retry: root.screen.btnRetry; text: "The mails could not be loaded" }
    PageBar { id: bar; control: root.screen.paging; anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom } }
}
