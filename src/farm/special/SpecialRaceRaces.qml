import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// A SpecialRaceRaceView.
WidgetView {
    id: root

    readonly property Columns table: Columns {
        width: root.width
        all: [{ title: "Start", width: 210 }, { title: "Race", width: 160 }, {}, { title: "Type", width: 140, align: Text.AlignHCenter },
              { title: "Factors", width: 300 }, { title: "Horses", width: 130, align: Text.AlignRight },
              { title: "Status", width: 280, align: Text.AlignHCenter }]
    }

    component Day: Surface {
        id: day

        required property QtObject control

        width: 300
        height: Theme.touch
        visible: control.interactable
        button: control
        selected: control.on

        Row {
            anchors.centerIn: parent
            spacing: Theme.gap * 2 / 3

            GameText { height: day.height; control: day.control.parts.txtLabel; baseSize: Theme.headSize; font.weight: Font.Bold }
            GameText { height: day.height; control: day.control.parts.txtTotalRace; baseSize: Theme.smallSize }
        }
    }

    WidgetView {
        id: days

        anchors.right: parent.right
        width: dayRow.width
        height: Theme.touch
        control: root.parts.days

        Row {
            id: dayRow

            spacing: Theme.gap * 2 / 3

            Day { control: days.parts.tgDay1 }
            Day { control: days.parts.tgDay2 }
        }
    }
    TableHeading { id: heading; bare: list.bare; y: Theme.touch; visible: root.parts.list.shown; columns: root.table }
    PagedListView {
        id: list
        anchors { top: heading.bottom; bottom: parent.bottom }
        width: parent.width
        control: root.parts.list
        emptyIcon: "ui/finish"
        emptyText: "No races found"
        delegate: SpecialRaceRow { race: cell; columns: root.table }
    }
    SpecialRacePoster {
        control: root.parts.txtOpenIn
        counts: true
        hint: "Only horses that stand in the farm by then can be selected."

        GameButton { control: root.parts.txtOpenIn.parts.btnRegisterYourHorse; text: "Register your horse" }
    }
    SpecialRacePoster { control: root.parts.txtRacePublicIn; counts: true; hint: "The farm is closed, and its horses are being drawn into the races." }
    SpecialRaceLoading { control: root.parts.objLoading }
}
