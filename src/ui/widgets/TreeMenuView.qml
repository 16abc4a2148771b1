import QtQuick
import Trovenna.controls
import Trovenna.view

// A TreeMenu: the node's title, and its children indented below it while it is unfolded.
Item {
    id: root

    required property QtObject control
    property int depth: 0

    implicitWidth: 420
    height: control.open ? column.height : 0
    opacity: control.open ? 1 : 0
    clip: true
    Behavior on height { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    Behavior on opacity { NumberAnimation { duration: Theme.calm } }

    Column {
        id: column
        width: parent.width
        spacing: Theme.gap / 4

        Loader {
            width: parent.width
            active: !root.control.root
            visible: active
            sourceComponent: title
        }
        Repeater {
            model: root.control.nodes
            Loader {
                required property var modelData
                width: column.width
                Component.onCompleted: setSource("TreeMenuView.qml", {
                    control: modelData, width: width, depth: root.control.root ? 0 : root.depth + 1
                })
            }
        }
    }

    Component {
        id: title
        Item {
            height: Theme.touch

            Rectangle {
                anchors { fill: parent; leftMargin: root.depth * Theme.gap }
                radius: Theme.radius
                color: area.pressed ? Theme.line : root.control.selected || root.depth === 0 ? Theme.raised : "transparent"

                Rectangle {
                    visible: root.control.selected
                    width: 6
                    height: parent.height - Theme.radius * 2
                    radius: 3
                    anchors.verticalCenter: parent.verticalCenter
                    color: Theme.gold
                }
            }
            GameText {
                control: root.control.parts._txtTreeMenuTitle
                anchors {
                    left: parent.left; leftMargin: (root.depth + 1) * Theme.gap
                    right: arrow.left; verticalCenter: parent.verticalCenter
                }
                baseColour: root.control.selected ? Theme.gold : Theme.text
                font.weight: root.depth === 0 ? Font.DemiBold : Font.Normal
            }
            Image {
                id: arrow
                visible: root.control.unfolds
                anchors { right: parent.right; rightMargin: Theme.gap / 2; verticalCenter: parent.verticalCenter }
                source: "qrc:/assets/icons/ui/arrow_up.png"
                sourceSize: Qt.size(40, 40)
                rotation: root.control.selected ? 0 : 180
                Behavior on rotation { NumberAnimation { duration: Theme.calm } }
            }
            TapArea {
                id: area
                anchors.fill: parent
                onClicked: root.control.parts._btnTreeMenu.Press()
            }
        }
    }

    ControlLink { control: root.control; item: column }
}
