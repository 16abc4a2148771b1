import QtQuick
import Trovenna.controls
import Trovenna.kit

// A HorseCard, about 600 x 250 large: three stand side by side in a window. Its children stand in its last line.
WidgetView {
    id: root

    property alias selected: surface.selected
    default property alias items: foot.data
    property real aside: 0  // so much at its right belongs to others, but beside the name

    implicitWidth: 600
    implicitHeight: 250

    Surface { id: surface; anchors.fill: parent; button: root.parts.button }
    HorsePicture { id: picture; x: 16; y: 16; width: root.height - 32; horse: root.parts }
    Item {
        anchors { left: picture.right; right: parent.right; top: picture.top; bottom: picture.bottom; leftMargin: Theme.gap; rightMargin: 20 }

        FittedText { id: name; room: parent.width; smallest: 0.75; height: 39; control: root.parts.txtName; baseSize: Theme.rowSize; font.weight: Font.Bold }
        Column {
            anchors { top: name.bottom; topMargin: 10 }
            spacing: 6
            Row {
                spacing: 10
                Icon { name: "ui/finish"; size: 32; opacity: 0.6 }
                FittedText { room: name.room - 42 - root.aside; control: root.parts.txtCareer; baseSize: Theme.smallSize }
            }
            Row {
                spacing: 10
                Icon { name: "ui/trophy"; size: 32; opacity: 0.6 }
                GameText { control: root.parts.txtWinRate; baseSize: Theme.smallSize }
            }
        }
        Row {
            id: origin
            anchors.bottom: parent.bottom
            spacing: 8
            GameImage { width: 48; height: 48; control: root.parts.imgFlag }
            GameImage { width: 48; height: 48; control: root.parts.imgGender }
        }
        Row { id: foot; anchors { right: parent.right; verticalCenter: origin.verticalCenter } spacing: Theme.gap / 2 }
    }
}
