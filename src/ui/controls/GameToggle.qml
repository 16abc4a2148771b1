import QtQuick
import Trovenna.controls
import Trovenna.view

// On or off, with its name beside it. `kind` is "check", "radio" (one of several), "switch",
// "tab" (in a window's head) or "segment" (below it).
Item {
    id: root

    required property QtObject control
    property string text
    property string kind: "check"

    readonly property bool named: kind === "tab" || kind === "segment"  // it is its name

    implicitWidth: named ? name.implicitWidth + Theme.margin * 2 : row.implicitWidth
    implicitHeight: Theme.touch
    opacity: control.interactable ? 1 : 0.45

    Row {
        id: row
        visible: !root.named
        anchors.verticalCenter: parent.verticalCenter
        spacing: Theme.gap * 0.75

        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            width: root.kind === "switch" ? 108 : 52
            height: root.kind === "switch" ? 56 : 52
            radius: root.kind === "check" ? 12 : height / 2
            color: root.control.on ? Theme.turf : Theme.night
            border { width: 3; color: root.control.on ? Theme.turf : Theme.line }
            Behavior on color { ColorAnimation { duration: Theme.quick } }

            Rectangle {
                visible: root.kind === "switch"
                y: 6
                x: root.control.on ? parent.width - width - 6 : 6
                width: 44
                height: 44
                radius: 22
                color: Theme.text
                Behavior on x { NumberAnimation { duration: Theme.quick } }
            }
            Label {
                visible: root.kind !== "switch" && root.control.on
                anchors.centerIn: parent
                text: root.kind === "radio" ? "\u25CF" : "\u2713"
                color: Theme.night
                font { pixelSize: root.kind === "radio" ? 26 : 40; bold: true }
            }
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            visible: text !== ""
            text: root.text
            color: Theme.text
            font.pixelSize: Theme.textSize
        }
    }

    Rectangle {
        anchors { fill: parent; margins: 4 }
        visible: root.kind === "segment"
        radius: Theme.radius
        color: root.control.on ? Theme.raised : Theme.night
        border { width: root.control.on ? 3 : 2; color: root.control.on ? Theme.gold : Theme.raised }
    }
    Item {
        visible: root.named
        anchors.fill: parent
        Label {
            id: name
            anchors.centerIn: parent
            text: root.text
            color: root.control.on ? Theme.gold : Theme.muted
            font { pixelSize: root.kind === "tab" ? Theme.headSize : Theme.textSize * Theme.tall; family: Theme.titleFont; letterSpacing: 1 }
        }
        Rectangle {
            visible: root.kind === "tab"
            anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
            width: root.control.on ? parent.width - Theme.gap : 0
            height: 5
            radius: 2
            color: Theme.gold
            Behavior on width { NumberAnimation { duration: Theme.quick } }
        }
    }

    TapArea { anchors.fill: parent; onClicked: root.control.Press() }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
