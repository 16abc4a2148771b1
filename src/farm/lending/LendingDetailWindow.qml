import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// The horse above, and two lines of its contract below: the durations, then the renter and the one button.
MenuWindow {
    id: root
    light: Theme.violet

    readonly property real durationWidth: (body.width - 4 * 12) / 5

    back: screen.btnBack
    status: screen.txtLendingStatus
    tabs: Row {
        spacing: Theme.gap / 2

        Mark { control: root.screen.objORVA; name: "currency/ORVA_NEW" }
        Mark { control: root.screen.objTALIN; name: "currency/TALIN_NEW" }
        GameText { height: 48; control: root.screen.txtContractType; baseColour: Theme.muted; baseSize: Theme.smallSize; font.weight: Font.DemiBold }
    }
    tools: [
        Segments { control: root.screen.drSelectType; width: 600 },
        CoinAmount { y: (parent.height - height) / 2; control: root.screen.txtBalance; currency: "ORVA_NEW"; framed: true }
    ]

    Item {  // the horse makes room for an offer's two lines
        readonly property real room: durations.y - Theme.gap
        width: parent.width / scale
        height: room / scale
        scale: Math.min(1, room / 640)
        transformOrigin: Item.TopLeft

        HorseSheetView { anchors.fill: parent; control: root.screen.horse }
    }

    Item {
        id: durations
        anchors { bottom: advice.top }
        width: parent.width
        height: inputs.visible ? rows.height : Theme.touch

        WidgetView {
            id: inputs
            control: root.screen.objInputDuration

            Row {
                id: rows
                spacing: 12
                Repeater {
                    model: 5
                    DurationInput { required property int index; width: root.durationWidth; control: inputs.parts["row" + index] }
                }
            }
        }
        GameRows {
            control: root.screen.durationParent
            layout: "row"
            spacing: 12
            delegate: OfferedDuration {
                implicitWidth: root.durationWidth
                controls: cell

                FittedText { tight: true; room: root.durationWidth - 150; height: 44; control: cell.txtPrice; baseColour: Theme.gold; font.weight: Font.Bold }
                Icon { visible: root.screen.objORVA.shown; name: "currency/ORVA_NEW"; size: 44 }
            }
        }
        GameGroup {
            x: root.durationWidth + Theme.margin
            anchors.verticalCenter: parent.verticalCenter
            control: root.screen.objRental

            Row {
                spacing: Theme.gap

                Item {
                    width: renter.width
                    height: renter.height

                    Figure { id: renter; width: 560; caption: "Borrower"; smallest: 0.75; control: root.screen.txtBorrowerName }
                    Tap { control: root.screen.m_btnShowBorrowerInfo }
                }
                Figure { width: 420; caption: "Start"; control: root.screen.txtStartAt }
                Figure { width: 420; caption: "End"; control: root.screen.txtEndAt }
            }
        }
    }
    DurationAdvice {
        id: advice
        anchors.bottom: deal.top
        width: parent.width
        warning: root.screen.txtWarning
        lend: root.screen.btnLending
        borrow: root.screen.btnBorrow
        offer: "Tick the durations that you offer" + (renters.parts.tgTargetUser.on ? ", and enter the renter's whole address" : "")
    }
    Item {
        id: deal
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.touch

        WidgetView {
            id: renters
            anchors { left: parent.left; right: buttons.left; rightMargin: Theme.gap }
            height: parent.height
            control: root.screen.objGroupUser

            Row {
                id: choice
                x: 12
                spacing: Theme.gap * 1.5

                GameToggle { control: renters.parts.tgAllUser; text: "Anyone"; kind: "radio" }
                GameToggle { control: renters.parts.tgTargetUser; text: "One wallet"; kind: "radio" }
            }
            GameInput {
                anchors { left: choice.right; right: parent.right; leftMargin: Theme.gap }
                control: renters.parts.inputFieldUserAddress
                hint: "The renter's wallet address, 0x..."
            }
        }
        Row {
            id: buttons
            anchors.right: parent.right
            spacing: Theme.gap

            Item {
                visible: root.screen.txtPrizeBorrower.text !== ""
                width: share.width
                height: Theme.touch

                Figure {
                    id: share
                    anchors.verticalCenter: parent.verticalCenter
                    width: 260
                    align: Text.AlignRight
                    caption: "Renter's share"
                    control: root.screen.txtPrizeBorrower
                }
            }
            GameButton { control: root.screen.btnLending; text: "Lend"; implicitWidth: 340 }
            GameButton { control: root.screen.btnBorrow; text: "Borrow"; implicitWidth: 340 }
            GameButton { control: root.screen.btnCancelLending; text: "Cancel Lending"; kind: "danger" }
            GameButton { control: root.screen.btnCancelBorrow; label: root.screen.txtBtnCancelBorrow; kind: "danger" }
        }
    }
}
