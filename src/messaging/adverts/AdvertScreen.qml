import QtQuick
import Trovenna.controls
import Trovenna.kit

// Where an advert plays, and what stands there while it doesn't.
Rectangle {
    id: root

    required property QtObject page
    required property QtObject status
    readonly property bool waiting: status.shown && status.text.endsWith("...")

    color: Theme.night
    border { width: 2; color: Theme.raised }

    Image {
        anchors { fill: parent; margins: 2 }
        source: "qrc:/assets/pictures/courses/TOKYO_NIGHT.jpg"
        fillMode: Image.PreserveAspectCrop
        opacity: 0.18
    }
    Item {
        anchors { centerIn: parent; verticalCenterOffset: -Theme.touch }
        Spinner { anchors.centerIn: parent; visible: root.waiting; width: 132 }
        Emblem {
            anchors.centerIn: parent
            visible: !root.waiting
            icon: root.status.shown ? "ui/warning" : "ui/video"
            colour: root.status.shown ? Theme.danger : Theme.sky
        }
    }
    // A page is clear until it has painted, so all that stays under it.
    GameWebPage { anchors { fill: parent; margins: 2 } control: root.page }
    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        y: root.page.shown ? Theme.gap : parent.height / 2
        width: words.width + Theme.margin * 2
        height: Theme.touch
        radius: height / 2
        visible: root.status.shown
        color: Theme.veil
        GameText { id: words; anchors.centerIn: parent; control: root.status }
    }
}
