import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root
    light: Theme.gold

    // One currency: its coin, the amount, and below them what it can be changed into.
    component Purse: GamePanel {
        id: purse

        property string currency
        property string name
        property string place
        property QtObject amount
        default property alias ways: buttons.data

        width: (parent.width - parent.spacing * 2) / 3
        height: 800

        Column {
            y: Theme.margin
            width: parent.width
            spacing: Theme.gap / 2

            Icon { anchors.horizontalCenter: parent.horizontalCenter; name: "currency/" + purse.currency; size: 200 }
            Heading { anchors.horizontalCenter: parent.horizontalCenter; text: purse.name; font.pixelSize: Theme.titleSize }
            GameText {
                x: Theme.gap
                width: parent.width - Theme.gap * 2
                height: 110
                control: purse.amount
                baseSize: Theme.hugeSize
                baseAlignment: Text.AlignHCenter
                fontSizeMode: Text.HorizontalFit
                font.weight: Font.Bold
            }
            Caption { anchors.horizontalCenter: parent.horizontalCenter; text: purse.place }
        }
        Column {
            id: buttons
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: Theme.gap * 1.5 }
            spacing: Theme.gap * 2 / 3
        }
    }
    component Way: GameButton {
        property string into

        width: parent.width
        icon: "qrc:/assets/icons/currency/" + into + ".png"
        kind: "other"
    }

    back: screen.btnBack
    fixedTitle: "BALANCE"

    Row {
        anchors.centerIn: parent
        width: Math.min(parent.width, 1800)
        spacing: Theme.gap * 1.5

        Purse {
            currency: "SEKO"; name: "SEKO"; place: "In your wallet"; amount: root.screen.txtSeko
            Way { control: root.screen.SEKO_TO_ORVA; into: "ORVA_NEW"; text: "Deposit as ORVA"; kind: "main" }
        }
        Purse {
            currency: "ORVA_NEW"; name: "ORVA"; place: "In the game"; amount: root.screen.txtOrva
            Way { control: root.screen.ORVA_TO_SEKO; into: "SEKO"; text: "Claim as SEKO" }
        }
        Purse {
            currency: "TALIN_NEW"; name: "TALIN"; place: "In the game"; amount: root.screen.txtTalin
            Way { control: root.screen.TALIN_TO_ORVA; into: "ORVA_NEW"; text: "Exchange for ORVA" }
            Way { control: root.screen.TALIN_TO_SEKO; into: "SEKO"; text: "Claim as SEKO" }
        }
    }
}
