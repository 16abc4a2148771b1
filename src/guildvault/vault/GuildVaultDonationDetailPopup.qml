import QtQuick
import Trovenna.controls
import Trovenna.kit

PopupView {
    id: root

    confirm: screen._btnOk
    title: screen._textTitle
    panelWidth: 1380

    Item {
        width: parent.width
        height: 640

        PagedListView {
            anchors.fill: parent
            control: root.screen.items
            emptyIcon: "ui/vault"
            emptyText: "None of these is left in the vault"
            delegate: Surface {
                GameText {
                    x: 12
                    width: 64
                    height: parent.height
                    control: cell._textNo
                    baseColour: Theme.muted
                    baseSize: Theme.smallSize
                    baseAlignment: Text.AlignHCenter
                }
                GameImage {
                    id: picture
                    x: 84
                    anchors.verticalCenter: parent.verticalCenter
                    width: 84
                    height: 84
                    control: cell._imgAvatar
                    placeholder: "qrc:/assets/icons/item/ARMOR.png"
                }
                Column {
                    anchors { left: picture.right; right: badge.left; margins: Theme.gap * 2 / 3; verticalCenter: parent.verticalCenter }

                    GameText { width: parent.width; control: cell._textItemName; baseSize: Theme.rowSize; font.weight: Font.DemiBold }
                    GameText { width: parent.width; control: cell._textItemType; baseSize: Theme.captionSize; baseColour: Theme.muted }
                }
                GameImage {
                    id: badge
                    anchors { right: parent.right; rightMargin: Theme.gap * 2 / 3; verticalCenter: parent.verticalCenter }
                    width: 56
                    height: 56
                    control: cell._imgRarity
                }
            }
        }
        GameButton {
            anchors { right: parent.right; rightMargin: -Theme.gap; bottom: parent.top; bottomMargin: Theme.gap * 1.5 }
            control: root.screen._btnClose
            icon: "qrc:/assets/icons/ui/close.png"
            kind: "quiet"
        }
    }

    buttons: GameButton { control: root.screen._btnOk; text: "OK"; implicitWidth: 340 }
}
