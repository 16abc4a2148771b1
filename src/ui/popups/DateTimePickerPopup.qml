import QtQuick
import Trovenna.controls
import Trovenna.widgets

PopupView {
    id: root
    panelWidth: 1180

    Row {
        width: parent.width
        spacing: Theme.margin

        GameCalendar { control: root.screen.datePicker }
        Column {
            spacing: Theme.gap
            GameDropDown { control: root.screen.HourPicker; title: "Hour"; width: 370 }
            GameDropDown { control: root.screen.MinutePicker; title: "Minute"; width: 370 }
            GameDropDown { control: root.screen.SecondPicker; title: "Second"; width: 370 }
        }
    }
    buttons: [
        GameButton {
            control: root.screen._btnClearDateTimeSelected
            text: "Clear"
            kind: "quiet"
            implicitWidth: 300
        },
        GameButton {
            control: root.screen._btnCancel
            text: "Cancel"
            kind: "other"
            implicitWidth: 300
        },
        GameButton {
            control: root.screen._btnOk
            text: "OK"
            implicitWidth: 300
        }
    ]
}
