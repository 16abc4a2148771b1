import QtQuick
import Trovenna.controls
import Trovenna.kit

// The picture of a RaceSummary, with the class and the lock on it.
Item {
    id: root

    required property var parts

    GameImage {
        anchors.fill: parent
        control: root.parts.imgRace
        placeholder: "qrc:/assets/pictures/courses/default.jpg"
        fillMode: Image.PreserveAspectCrop
        PictureFrame {}
    }
    ClassBadge { x: -10; y: -10; control: root.parts.racingClass; size: 72 }
    WidgetView {
        anchors { right: parent.right; bottom: parent.bottom; margins: 6 }
        control: root.parts.lock
        width: 48
        height: 48

        Rectangle { anchors.fill: parent; radius: 24; color: Theme.night }
        Icon { anchors.centerIn: parent; name: "ui/lock"; size: 30 }
    }
}
