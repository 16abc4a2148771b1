import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// The horse above; below it the durations, then the terms and the one button.
MenuWindow {
    id: root
    light: Theme.turf

    readonly property real durationWidth: (body.width - 4 * 12) / 5

    back: screen.btnBack
    status: screen.txtLendingStatus
    tools: GameText { width: Math.min(implicitWidth, 900); height: Theme.touch; control: root.screen.txtGuildName; font.weight: Font.DemiBold }

    HorseSheetView { width: parent.width; anchors { top: parent.top; bottom: durations.top; bottomMargin: Theme.gap } control: root.screen.horse }

    Item {
        id: durations
        anchors.bottom: advice.top
        width: parent.width
        height: Theme.touch

        WidgetView {
            id: inputs
            control: root.screen.objInputDuration
            Row {
                spacing: 12
                Repeater {
                    model: 5
                    DurationInput { required property int index; width: root.durationWidth; control: inputs.parts["row" + index] }
                }
            }
        }
        GameRows {
            control: root.screen.objDurationParent
            layout: "row"
            spacing: 12
            delegate: OfferedDuration { implicitWidth: root.durationWidth; controls: cell }
        }
    }

    DurationAdvice {
        id: advice
        anchors.bottom: deal.top
        width: parent.width
        warning: root.screen.txtWarning
        lend: root.screen.btnConfirm
        borrow: root.screen.btnBorrow
    }
    Item {
        id: deal
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.touch

        Row {
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.gap
            Figure { width: 250; caption: "Guild's share"; control: root.screen.txtProfitGuild }
            Figure { width: 260; caption: "Owner's share"; control: root.screen.txtProfitOwner }
            Figure { width: 300; caption: "Renter's share"; control: root.screen.txtProfitRenter }
            Figure { width: 260; caption: "Renter"; smallest: 0.75; control: root.screen.txtRenterName }
            Figure { width: 140; caption: "Start"; control: root.screen.txtStartAt }
            Figure { width: 140; caption: "End"; control: root.screen.txtEndAt }
        }
        GameButton { anchors.right: parent.right; control: root.screen.btnConfirm; text: "Confirm"; implicitWidth: 340 }
        GameButton { anchors.right: parent.right; control: root.screen.btnBorrow; text: "Borrow"; implicitWidth: 340 }
    }
}
