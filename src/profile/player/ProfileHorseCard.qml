import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// A ProfileHorseCardElement: `delegate: ProfileHorseCard { controls: cell }`.
WidgetView {
    id: root

    required property var controls

    control: controls.card

    Surface { anchors.fill: parent; button: root.parts.button }
    HorsePicture {
        id: picture
        anchors.horizontalCenter: parent.horizontalCenter
        y: 14
        width: Math.min(root.width - 28, 256)
        horse: root.parts
        WidgetView { anchors.fill: parent; control: root.controls.objLoading; Spinner { anchors.centerIn: parent; width: 64 } }
    }
    Column {
        anchors { left: picture.left; right: picture.right; top: picture.bottom; topMargin: 10 }
        spacing: 2

        FittedText { room: parent.width; smallest: 0.75; height: 36; control: root.parts.txtName; baseSize: Theme.smallSize; font.weight: Font.Bold }
        Item {
            width: parent.width
            height: 36
            FittedText { room: parent.width - 84; height: parent.height; control: root.parts.txtCareer; baseSize: Theme.captionSize }
            Row {
                anchors.right: parent.right
                spacing: 4
                GameImage { width: 36; height: 36; control: root.parts.imgGender }
                GameImage { width: 36; height: 36; control: root.parts.imgFlag }
            }
        }
        GameText { control: root.parts.txtWinRate; baseSize: Theme.captionSize; baseColour: Theme.muted }
    }
}
