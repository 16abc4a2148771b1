import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root
    light: Theme.violet

    back: screen.btnBack
    status: screen.txtLendingStatus

    HorseSheetView { width: parent.width; anchors { top: parent.top; bottom: next.top; bottomMargin: Theme.gap } control: root.screen.horse }
    GamePanel {
        id: next
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.touch + Theme.margin * 1.5

        Icon {
            id: place
            anchors { left: parent.left; leftMargin: Theme.gap * 1.5; verticalCenter: parent.verticalCenter }
            name: root.screen.btnInFarm.shown ? "ui/wallet" : "status/IN_FARM"
            size: 88
        }
        GameText {
            anchors { left: place.right; right: buttons.left; margins: Theme.gap * 1.5; verticalCenter: parent.verticalCenter }
            control: root.screen.txtHint
            wrapMode: Text.Wrap
        }
        Row {
            id: buttons
            anchors { right: parent.right; rightMargin: Theme.gap * 1.5; verticalCenter: parent.verticalCenter }
            spacing: Theme.gap

            GameButton { control: root.screen.btnWithdraw; text: "Withdraw"; kind: "other"; implicitWidth: 340 }
            GameButton { control: root.screen.btnLending; text: "Lending"; implicitWidth: 340 }
            GameButton { control: root.screen.btnInFarm; text: "Register to farm" }
        }
    }
}
