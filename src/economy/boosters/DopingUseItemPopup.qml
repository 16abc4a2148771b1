import QtQuick
import Trovenna.controls
import Trovenna.economy
import Trovenna.kit

PopupView {
    id: root
    emblem: "booster/DOPING"
    colour: Theme.violet

    fixedTitle: "Use doping"
    confirm: screen.btnUse

    Row {
        anchors.horizontalCenter: parent.horizontalCenter
        spacing: Theme.margin

        ItemCardView { control: root.screen.card }
        Column {
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.gap / 2

            Caption { text: "How many?" }
            AmountStepper { id: stepper; field: root.screen.inputFieldAmount; less: root.screen.btnMinus; more: root.screen.btnAdd }
            GameText {
                width: stepper.width
                height: 80
                control: root.screen.txtError
                baseColour: Theme.danger
                baseSize: Theme.smallSize
                wrapMode: Text.Wrap
            }
        }
    }

    buttons: [
        GameButton { control: root.screen.btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen.btnUse; text: "Use"; implicitWidth: 340 }
    ]
}
