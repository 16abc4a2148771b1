import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.widgets

// An ItemCard, about 280 x 380 large, in the colour of its rarity.
WidgetView {
    id: root

    implicitWidth: 280
    implicitHeight: 380

    GameImage { anchors.fill: parent; control: root.parts.imgBackground; fillMode: Image.Stretch }
    Portrait {
        id: picture
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 20 }
        width: Math.min(root.width - 44, root.height - foot.height - 44)
        control: root.parts.imgItem
        placeholder: ""
        frame: Theme.shade

        GameImage { x: 4; y: 4; width: 52; height: 52; control: root.parts.imgRarity }
        StarRow { anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 6 } control: root.parts.stars; starSize: Math.min(30, picture.width / 6) }
    }
    Rectangle {
        id: foot
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 8 }
        height: lines.height + Theme.gap
        radius: Theme.radius - 4
        color: Theme.night

        Column {
            id: lines
            anchors { left: parent.left; right: parent.right; margins: 10; verticalCenter: parent.verticalCenter }
            spacing: 4
            GameText {
                width: parent.width
                control: root.parts.txtName
                baseSize: Theme.smallSize - 2
                baseAlignment: Text.AlignHCenter
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 21
            }
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: footer.control.text !== ""

                Label {
                    height: footer.height
                    visible: /^\d+$/.test(footer.control.text)  // or a count would pass for a price
                    text: "\u00D7"
                    color: Theme.gold
                }
                FittedText {
                    id: footer
                    tight: true
                    room: lines.width
                    height: 42
                    control: root.parts.txtFooter
                    baseColour: Theme.gold
                    baseSize: Theme.rowSize
                    font.weight: Font.Bold
                }
            }
        }
    }
    WidgetView {
        anchors.fill: parent
        control: root.parts.objSelected
        Rectangle { anchors.fill: parent; radius: Theme.radius; color: "transparent"; border { width: 6; color: Theme.gold } }
        Rectangle {  // a legendary card has a gold frame too
            anchors { right: parent.right; top: parent.top }
            width: 64
            height: 64
            radius: Theme.radius
            color: Theme.turf

            Icon { anchors.centerIn: parent; name: "ui/check" }
        }
    }
    Rectangle { anchors.fill: parent; radius: Theme.radius; color: Theme.text; opacity: 0.12; visible: tap.pressed }
    Tap { id: tap; control: root.parts.button }
}
