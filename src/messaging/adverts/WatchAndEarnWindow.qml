import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.messaging

// An advert, and how many are left today.
MenuWindow {
    id: root
    light: Theme.gold
    back: screen._btnBack
    title: screen._textTitle

    tools: Rectangle {
        width: remaining.width + Theme.margin * 1.5
        height: 72
        radius: height / 2
        visible: root.screen._textRemaining.shown
        color: Theme.panel
        border { width: 2; color: Theme.raised }

        Row {
            id: remaining
            anchors.centerIn: parent
            spacing: Theme.gap / 2
            Icon { name: "ui/video" }
            GameText { height: 48; control: root.screen._textRemaining }
        }
    }

    AdvertScreen {
        anchors.centerIn: parent
        width: Math.min(parent.width, parent.height * 16 / 9)
        height: width * 9 / 16
        page: root.screen._webView
        status: root.screen._errorText
    }
    GameButton {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.margin }
        control: root.screen.btnRetry
        icon: "qrc:/assets/icons/ui/refresh.png"
        text: "Try again"
        kind: "other"
    }
    WidgetView {
        anchors.fill: parent
        control: root.screen._limitPanel
        Notice { anchors.centerIn: parent; icon: "ui/clock"; text: "You have watched all ads for today.\nCome back tomorrow!" }
    }
}
