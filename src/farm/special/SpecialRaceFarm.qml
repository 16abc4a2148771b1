import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

// A SpecialRaceFarmView.
WidgetView {
    id: root

    FilterBar {
        id: tools

        trailing: [
            GameText {
                height: Theme.touch
                width: 130
                control: root.parts.txtTotalHorse
                baseSize: Theme.captionSize
                baseColour: Theme.muted
                baseAlignment: Text.AlignHCenter
            },
            GameDropDown { width: 350; control: root.parts.sortHorse },
            GameButton { control: root.parts.btnWithdraw; text: "Withdraw"; kind: "other" },
            GameButton { control: root.parts.btnAdd; text: "Add horse" }
        ]
    }
    PagedListView {
        anchors { top: tools.bottom; bottom: parent.bottom; topMargin: Theme.gap * 2 / 3 }
        width: parent.width
        control: root.parts.list
        emptyIcon: "ui/horse"
        emptyText: "No horses found in this farm"
        delegate: HorseCardView {
            control: cell.card

            GameText {
                width: 170
                control: cell.txtTimeAtToFarm
                baseSize: Theme.captionSize
                baseColour: Theme.muted
                baseAlignment: Text.AlignRight
                wrapMode: Text.WordWrap
            }
        }
    }
    SpecialRaceLoading { control: root.parts.objLoading }
    SpecialRacePoster { control: root.parts.objEventOpenIn; headline: "OPENING SOON"; hint: "The farm takes horses as soon as the event starts." }
}
