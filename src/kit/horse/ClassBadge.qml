import QtQuick
import Trovenna.controls
import Trovenna.kit

// A ClassElement: the shield with its number.
WidgetView {
    id: root

    property int size: 84

    implicitWidth: size
    implicitHeight: size

    GameImage { anchors.fill: parent; control: root.parts.imgClass }
    GameText {
        anchors { centerIn: parent; verticalCenterOffset: root.size * 0.05 }
        control: root.parts.txtClassNumber
        baseSize: root.size * 0.42
        font.weight: Font.Black
        style: Text.Outline
        styleColor: Theme.shade
    }
}
