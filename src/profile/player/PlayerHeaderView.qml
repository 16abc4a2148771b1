import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// A PlayerHeader, as a tall card.
WidgetView {
    id: root

    implicitWidth: 380

    GamePanel { anchors.fill: parent }
    Column {
        anchors { fill: parent; margins: Theme.gap }
        spacing: Theme.gap * 2 / 3

        Portrait {
            width: parent.width
            control: root.parts.imgAvatar
            placeholder: "qrc:/assets/pictures/users/default.png"
            frame: Theme.gold
            GameButton {
                anchors { right: parent.right; bottom: parent.bottom; margins: 8 }
                control: root.parts.btnChangeAvatar
                icon: "qrc:/assets/icons/ui/camera.png"
                kind: "other"
            }
        }
        Item {
            width: parent.width
            height: Theme.touch
            GameText {
                anchors { fill: parent; rightMargin: Theme.touch - 16 }
                control: root.parts.txtName
                font.weight: Font.Bold
                wrapMode: Text.Wrap
                fontSizeMode: Text.Fit
                minimumPixelSize: Theme.captionSize
            }
            GameButton { x: parent.width - width + 16; control: root.parts.btnEditName; icon: "qrc:/assets/icons/ui/edit.png"; kind: "quiet" }
        }
        Total { control: root.parts.txtTotalHorses }
        Total { control: root.parts.txtTotalCareer }
        Total { control: root.parts.txtWinRate }
    }

    component Total: Rectangle {
        property alias control: words.control

        width: parent.width
        height: 116
        radius: Theme.radius
        color: Theme.night

        GameText { id: words; anchors { fill: parent; leftMargin: Theme.gap } baseColour: Theme.muted; baseSize: Theme.captionSize; font.weight: Font.DemiBold }
    }
}
