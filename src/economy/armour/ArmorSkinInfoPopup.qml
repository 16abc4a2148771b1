import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// Opens downwards from an icon in the upper half and upwards from one in the lower; to the left where the right has
// no room.
ScreenView {
    id: root

    readonly property QtObject tapped: screen.tapped
    readonly property int overhang: 35
    readonly property int clearance: 44
    readonly property real end: width - sideMargin

    GameGroup { control: root.tapped }
    GameGroup {
        x: root.tapped.x - root.overhang + width > root.end ? Math.min(root.tapped.x + root.overhang, root.end) - width : root.tapped.x - root.overhang
        y: Math.max(0, Math.min(root.height - height,
            root.tapped.y > root.height / 2 ? root.tapped.y - root.clearance - height : root.tapped.y + root.clearance))
        width: 680
        height: content.height + Theme.gap * 2
        control: root.screen.rtfmBackground

        GamePanel { anchors.fill: parent; color: Theme.raised; border.color: Theme.gold; Shield { anchors.fill: parent } }
        GameButton {
            anchors { right: parent.right; top: parent.top; margins: 8 }
            control: root.screen.buttonClose
            icon: "qrc:/assets/icons/ui/close.png"
            kind: "quiet"
        }
        Column {
            id: content
            x: Theme.gap
            y: Theme.gap
            width: parent.width - Theme.gap * 2
            spacing: Theme.gap * 2 / 3

            Row {
                spacing: Theme.gap

                GameImage { width: 140; height: 140; control: root.screen.imageArmorSkin }
                Column {
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: Theme.gap / 3

                    GameText {
                        width: content.width - 164 - Theme.touch
                        control: root.screen.textNameArmorOrSkin
                        baseColour: Theme.gold
                        wrapMode: Text.Wrap
                        font.weight: Font.DemiBold
                    }
                    Row {
                        spacing: Theme.gap / 3

                        GameImage { width: 44; height: 44; control: root.screen.imageRarity }
                        GameText { height: 44; control: root.screen.textType; baseColour: Theme.muted; baseSize: Theme.smallSize }
                    }
                }
            }
            GameText {
                width: parent.width
                control: root.screen.textAttributes
                baseColour: Theme.turf
                baseSize: Theme.smallSize
                wrapMode: Text.Wrap
                font.weight: Font.DemiBold
            }
            GameText { width: parent.width; control: root.screen.textDescription; baseSize: Theme.smallSize; wrapMode: Text.Wrap }
        }
    }
}
