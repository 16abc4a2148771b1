import QtQuick
import Trovenna.controls
import Trovenna.kit

PopupView {
    id: root

    confirm: screen._btnOk
    fixedTitle: "Choose from the vault"
    panelWidth: 1600

    PagedListView {
        width: parent.width
        height: 690
        control: root.screen.things
        emptyIcon: "ui/vault"
        emptyText: "The vault has none left"
        delegate: Surface {
            id: tile

            readonly property var thing: cell

            button: thing._btnChoose
            selected: thing._tfmChoosingHighlight.shown

            GameText {
                id: number
                x: Theme.gap / 2
                width: 60
                height: parent.height
                control: tile.thing._textNo
                baseSize: Theme.smallSize
                baseColour: Theme.muted
                baseAlignment: Text.AlignHCenter
            }
            GameImage {
                id: picture
                anchors { left: number.right; leftMargin: Theme.gap / 2; verticalCenter: parent.verticalCenter }
                control: tile.thing._imgAvatar
                placeholder: "qrc:/assets/icons/ui/loading.png"
                GameImage { x: -8; y: -6; width: 44; height: 44; control: tile.thing._imgRarity }
            }
            GameText {
                anchors { left: picture.right; right: tick.left; margins: Theme.gap * 2 / 3; verticalCenter: parent.verticalCenter }
                control: tile.thing._textItemName
                baseSize: Theme.rowSize
            }
            Mark {
                id: tick
                anchors { right: parent.right; rightMargin: Theme.gap; verticalCenter: parent.verticalCenter }
                control: tile.thing._tfmChoosingHighlight
                name: "ui/check"
            }
        }
    }

    buttons: [
        GameButton { control: root.screen._btnClose; text: "Close"; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen._btnOk; text: "OK"; implicitWidth: 340 }
    ]
}
