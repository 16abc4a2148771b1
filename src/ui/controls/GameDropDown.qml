import QtQuick
import Trovenna.controls
import Trovenna.view

// One choice out of a list that opens under it, or over it where there is no room below.
Item {
    id: root

    required property QtObject control
    property string title
    property string hint
    property int rowsInSight: 5

    implicitWidth: 420
    implicitHeight: Theme.touch + (title !== "" ? 44 : 0)
    opacity: control.interactable ? 1 : 0.45
    z: control.open ? 1000 : 0

    Label {
        visible: root.title !== ""
        text: root.title
    }
    Rectangle {
        id: closed
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.touch
        radius: Theme.radius
        color: !root.control.interactable ? "transparent" : area.pressed ? Theme.line : Theme.raised
        border { width: 2; color: root.control.open ? Theme.gold : Theme.line }

        Label {
            anchors { fill: parent; leftMargin: Theme.gap; rightMargin: 64 }
            text: root.control.caption !== "" ? root.control.caption : root.control.interactable ? root.hint : "\u2013"
            color: root.control.caption !== "" ? Theme.text : Theme.muted
            font.pixelSize: Theme.textSize
            elide: Text.ElideRight
        }
        Image {
            anchors { right: parent.right; rightMargin: Theme.gap / 2; verticalCenter: parent.verticalCenter }
            visible: root.control.interactable
            width: 44
            height: 44
            source: "qrc:/assets/icons/ui/arrow_down.png"
            mipmap: true
            rotation: root.control.open ? 180 : 0
        }
        TapArea {
            id: area
            anchors.fill: parent
            onClicked: root.control.open ? root.control.Close() : root.control.Open()
        }
    }

    Loader {
        active: root.control.open
        sourceComponent: Item {
            // Covers the whole screen, so that a tap anywhere else closes the list.
            parent: root.Window.window?.contentItem.children[0] ?? root
            anchors.fill: parent
            z: 1e9

            id: cover
            property point corner
            readonly property real roomBelow: height - corner.y - 24
            readonly property real roomAbove: corner.y - closed.height - 40
            readonly property real wish: Math.min(list.count, root.rowsInSight) * Theme.touch
            readonly property bool below: wish < roomBelow || roomAbove < roomBelow

            Timer {  // the list stays with its control, wherever that is laid out or scrolled to
                interval: 16
                repeat: true
                running: true
                triggeredOnStart: true
                onTriggered: cover.corner = root.mapToItem(cover, 0, closed.y + closed.height + 8)
            }

            TapArea { anchors.fill: parent; onClicked: root.control.Close() }
            Rectangle {
                x: parent.corner.x
                y: parent.below ? parent.corner.y : parent.corner.y - closed.height - 16 - height
                width: closed.width
                height: list.height + 16
                radius: Theme.radius
                color: Theme.panel
                border { width: 2; color: Theme.gold }
                ListView {
                    id: list
                    anchors { left: parent.left; right: parent.right; top: parent.top; margins: 8 }
                    height: Math.min(cover.wish, cover.below ? cover.roomBelow : cover.roomAbove)
                    clip: true
                    boundsBehavior: Flickable.StopAtBounds
                    model: root.control.options
                    currentIndex: root.control.value
                    delegate: Rectangle {
                        required property int index
                        required property var modelData
                        width: list.width
                        height: Theme.touch
                        radius: Theme.radius
                        color: row.pressed || index === root.control.value ? Theme.raised : "transparent"
                        Row {
                            anchors { verticalCenter: parent.verticalCenter; left: parent.left; leftMargin: Theme.gap }
                            spacing: Theme.gap / 2
                            Image {
                                visible: modelData.picture !== ""
                                source: modelData.picture
                                width: 48
                                height: 48
                                fillMode: Image.PreserveAspectFit
                                mipmap: true
                            }
                            Label {
                                width: list.width - Theme.gap - x
                                height: 48
                                elide: Text.ElideRight
                                text: modelData.text
                                color: index === root.control.value ? Theme.gold : Theme.text
                                font.pixelSize: Theme.textSize
                            }
                        }
                        TapArea { id: row; anchors.fill: parent; onClicked: root.control.Choose(parent.index) }
                    }
                    MoreFollows { parent: list; flickable: list }
                    ScrollThumb { parent: list; flickable: list }
                }
            }
        }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
