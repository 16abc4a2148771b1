import QtQuick
import Trovenna.controls
import Trovenna.kit

// Boosters with their numbers; without any, only what there is to say.
PopupView {
    id: root
    title: screen._txtTitle
    confirm: screen._btnCollect
    panelWidth: 1100
    emblem: "ui/gift"
    festive: hasItems

    readonly property bool hasItems: screen._scrollContent.shown

    GameText {
        width: parent.width
        control: root.screen._txtSubtitle
        baseSize: root.hasItems ? Theme.smallSize : 36
        baseColour: root.hasItems ? Theme.text : "#FFA633"
        baseAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
        lineHeight: 1.25
    }
    GameScroll {
        control: root.screen._scrollContent
        width: parent.width
        height: Math.min(contentHeight, 500)

        GameRows {
            control: root.screen._spawnedItems
            width: parent.width
            spacing: Theme.gap / 2
            delegate: Surface {
                implicitHeight: 148
                GameImage {
                    id: picture
                    x: Theme.gap
                    anchors.verticalCenter: parent.verticalCenter
                    width: 120
                    height: 120
                    control: cell._itemImage
                    placeholder: "qrc:/assets/icons/ui/gift.png"
                    opacity: control.source !== "" ? 1 : 0.3
                }
                GameText {
                    anchors { left: picture.right; right: quantity.left; margins: Theme.gap; verticalCenter: parent.verticalCenter }
                    control: cell._itemName
                    font.weight: Font.DemiBold
                }
                CountingText {
                    id: quantity
                    anchors { right: parent.right; rightMargin: Theme.margin; verticalCenter: parent.verticalCenter }
                    control: cell._itemQuantity
                    baseColour: Theme.gold
                    baseSize: Theme.headSize
                    font.weight: Font.Bold
                }
            }
        }
    }

    buttons: [
        GameButton { control: root.screen._btnCancel; label: root.screen._txtBtnCancelLabel; kind: "other"; implicitWidth: 340 },
        GameButton { control: root.screen._btnCollect; label: root.screen._txtBtnLabel; implicitWidth: 340 }
    ]
}
