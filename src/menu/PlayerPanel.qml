import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    component Balance: Row {
        id: balance
        required property QtObject amount
        required property string currency
        spacing: Theme.gap / 2

        Image {
            source: "qrc:/assets/icons/currency/" + balance.currency + ".png"
            sourceSize: Qt.size(56, 56)
            mipmap: true
        }
        GameText {
            control: balance.amount
            anchors.verticalCenter: parent.verticalCenter
            font.weight: Font.DemiBold
        }
    }

    Image {
        anchors.fill: parent
        source: "qrc:/assets/pictures/menu_background.jpg"
        fillMode: Image.PreserveAspectCrop
        asynchronous: true
    }
    Rectangle {
        width: parent.width
        height: Theme.touch + Theme.gap * 2
        color: Theme.shade

        Row {
            anchors { left: parent.left; leftMargin: Theme.margin; verticalCenter: parent.verticalCenter }
            spacing: Theme.gap
            GameImage {
                control: root.screen.imgAvatar
                placeholder: "qrc:/assets/pictures/users/default.png"
            }
            GameText {
                control: root.screen.txtName
                anchors.verticalCenter: parent.verticalCenter
                baseSize: Theme.headSize
                font.weight: Font.DemiBold
            }
        }
        Row {
            anchors { right: parent.right; rightMargin: Theme.margin; verticalCenter: parent.verticalCenter }
            spacing: Theme.margin
            Balance {
                amount: root.screen.txtOrva
                currency: "ORVA_NEW"
                anchors.verticalCenter: parent.verticalCenter
            }
            Balance {
                amount: root.screen.txtTalin
                currency: "TALIN_NEW"
                anchors.verticalCenter: parent.verticalCenter
            }
            Balance {
                amount: root.screen.txtSeko
                currency: "SEKO"
                anchors.verticalCenter: parent.verticalCenter
            }
            GameButton {
                control: root.screen.btnSettings
                icon: "qrc:/assets/icons/ui/settings.png"
                kind: "quiet"
            }
            GameButton {
                control: root.screen.btnSignOut
                text: "Sign out"
                icon: "qrc:/assets/icons/ui/logout.png"
                kind: "quiet"
            }
        }
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.margin * 2 }
        spacing: Theme.margin
        GameButton {
            control: root.screen.btnHorse
            width: 420
            text: "My horse"
            icon: "qrc:/assets/icons/ui/horse.png"
            kind: "other"
        }
        GameButton {
            control: root.screen.btnTrack
            width: 420
            text: "To the track"
            icon: "qrc:/assets/icons/ui/finish.png"
            kind: "other"
        }
    }
}
