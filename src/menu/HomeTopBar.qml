import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.widgets

// The player, the weather, their balances, the mail and the settings.
Rectangle {
    id: root

    required property var screen

    height: Theme.headHeight
    color: Theme.night

    Rectangle { anchors.bottom: parent.bottom; width: parent.width; height: 2; color: Theme.raised }
    Item {
        id: player
        anchors { left: parent.left; leftMargin: Theme.sideMargin(parent.width); verticalCenter: parent.verticalCenter }
        width: avatar.width + name.width + Theme.gap * 2
        height: Theme.touch
        opacity: profile.pressed ? 0.7 : 1

        Portrait {
            id: avatar
            anchors.verticalCenter: parent.verticalCenter
            control: root.screen.m_imgUserAvatar
            placeholder: "qrc:/assets/pictures/users/default.png"
            width: 88
            frame: Theme.gold
        }
        Column {
            id: name
            anchors { left: avatar.right; leftMargin: Theme.gap; verticalCenter: parent.verticalCenter }
            GameText { control: root.screen.m_textUserName; width: Math.min(implicitWidth, 520); font.weight: Font.Bold }
            Caption { text: "Profile & stable  ›"; color: Theme.gold }
        }
        Tap { id: profile; control: root.screen.m_btnUserProfile }
    }
    Image {
        anchors.verticalCenter: parent.verticalCenter
        x: Math.min((parent.width - width) / 2, tools.x - width - Theme.margin)
        visible: x > player.x + player.width
        height: 76
        source: "qrc:/assets/pictures/logo.png"
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    Row {
        id: tools
        anchors { right: parent.right; rightMargin: Theme.sideMargin(parent.width); verticalCenter: parent.verticalCenter }
        spacing: Theme.gap / 2

        Item {
            width: 84
            height: Theme.touch
            MovingIcon { anchors.centerIn: parent; width: 76; height: 76; control: root.screen.weatherIcon; seconds: 5 }
            Mark { anchors.centerIn: parent; control: root.screen.m_objDisabledWeatherIcon; name: "race_factor/Weather_off"; size: 60 }
        }
        CoinAmount { anchors.verticalCenter: parent.verticalCenter; control: root.screen.m_textCoin; currency: "ORVA_NEW"; framed: true }
        CoinAmount { anchors.verticalCenter: parent.verticalCenter; control: root.screen.m_textCoin2; currency: "TALIN_NEW"; framed: true }
        GameButton { control: root.screen.m_btnExchange; icon: "qrc:/assets/icons/ui/swap.png"; kind: "quiet" }
        GameButton {
            control: root.screen.m_btnEmail
            icon: "qrc:/assets/icons/ui/mail.png"
            kind: "quiet"

            Rectangle {
                anchors { right: parent.right; top: parent.top }
                visible: root.screen.allUnread.shown
                width: Math.max(height, count.implicitWidth + Theme.gap * 0.7)
                height: 40
                radius: 20
                color: Theme.danger
                GameText { id: count; anchors.centerIn: parent; control: root.screen.allUnread; baseSize: Theme.captionSize; font.weight: Font.Bold }
            }
        }
        GameButton { control: root.screen.m_btnSetting; icon: "qrc:/assets/icons/ui/settings.png"; kind: "quiet" }
    }
}
