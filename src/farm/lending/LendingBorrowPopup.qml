import QtQuick
import Trovenna.controls
import Trovenna.kit

PopupView {
    id: root
    emblem: "ui/handshake"
    colour: Theme.violet

    fixedTitle: "Borrow this horse"

    GameText { width: parent.width; control: root.screen.txtHorseName; baseSize: Theme.headSize; baseAlignment: Text.AlignHCenter; font.weight: Font.Bold }
    Surface {
        width: parent.width
        height: 170

        Figure {
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width / 2
            align: Text.AlignHCenter
            size: Theme.titleSize
            caption: "Rental days"
            control: root.screen.txtRentalDay
        }
        Column {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: parent.width / 2
            spacing: 2

            Caption { anchors.horizontalCenter: parent.horizontalCenter; text: root.screen.objIconORVA.shown ? "Price" : "Owner's share" }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.gap / 2

                GameText { control: root.screen.txtRentalPrice; baseColour: Theme.gold; baseSize: Theme.titleSize; font.weight: Font.DemiBold }
                Mark { y: 6; control: root.screen.objIconORVA; name: "currency/ORVA_NEW"; size: 60 }
            }
        }
    }
    Figure { width: parent.width; align: Text.AlignHCenter; caption: "VIP pass valid until"; control: root.screen.txtMeshExpiredDate }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnApprove; text: "Approve"; implicitWidth: 340 }
    ]
}
