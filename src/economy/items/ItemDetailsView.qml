import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.widgets

// An ItemDetails: the picture in the colour of its rarity, and beside it what there is to read.
WidgetView {
    id: root

    height: 560

    GameImage {
        id: ground
        width: 440
        height: parent.height
        control: root.parts.imgBackground
        fillMode: Image.Stretch

        GameImage { anchors { centerIn: parent; verticalCenterOffset: -30 } width: 340; height: 340; control: root.parts.imgAvatar }
        StarRow { anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 64 } control: root.parts.starElement; starSize: 52 }
    }
    Column {
        id: head
        anchors { left: ground.right; leftMargin: Theme.margin; right: parent.right }
        spacing: Theme.gap * 2 / 3

        GameTitle { width: parent.width; control: root.parts.txtName; baseColour: Theme.gold; baseAlignment: Text.AlignLeft }
        Grid {
            columns: 2
            rowSpacing: Theme.gap / 2

            Figure { width: 280; caption: "Type:"; control: root.parts.txtType }
            Column {
                spacing: 2

                GameText {
                    control: root.parts.txtLabelAmount
                    baseColour: Theme.muted
                    baseSize: Theme.captionSize
                    font { capitalization: Font.AllUppercase; letterSpacing: 1.5; weight: Font.DemiBold }
                }
                Row {
                    spacing: Theme.gap / 3

                    GameImage { width: 42; height: 42; control: root.parts.imgRarity }
                    GameText { control: root.parts.txtAmount; font.weight: Font.DemiBold }
                }
            }
            Figure { width: 280; caption: "ID:"; control: root.parts.txtId }
            Figure { width: head.width - 280; caption: "Owner:"; control: root.parts.txtOwner }
        }
    }
    Surface {
        anchors { left: head.left; right: parent.right; top: head.bottom; topMargin: Theme.gap; bottom: parent.bottom }

        LongContent {
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.gap }
            longest: parent.height - Theme.gap * 2
            spacing: Theme.gap / 2

            GameText {
                width: parent.width
                control: root.parts.txtAttribute
                baseColour: Theme.turf
                baseSize: Theme.rowSize
                wrapMode: Text.Wrap
                font.weight: Font.DemiBold
            }
            GameText { width: parent.width; control: root.parts.txtDescription; baseColour: Theme.muted; baseSize: Theme.smallSize; wrapMode: Text.Wrap }
        }
    }
}
