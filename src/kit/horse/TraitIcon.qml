import QtQuick
import Trovenna.controls
import Trovenna.kit

// A HorseAbilityIcon. The coat has no picture, and shows as a disc in its colour.
WidgetView {
    id: root

    property int size: 84

    implicitWidth: size
    implicitHeight: size

    Rectangle {
        anchors { fill: parent; margins: root.size * 0.13 }
        visible: root.parts._imgIcon.source === ""
        radius: width / 2
        color: root.parts._imgIcon.tint
        border { width: 3; color: Theme.muted }
    }
    GameImage { anchors { fill: parent; margins: root.size * 0.07 } control: root.parts._imgIcon }
    Tap { control: root.parts._btnShowDetail }
}
