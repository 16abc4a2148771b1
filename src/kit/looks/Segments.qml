import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A choice control with all its options side by side, in equal shares of its width.
WidgetView {
    id: root

    readonly property var options: control.options

    implicitWidth: options.length * 180
    implicitHeight: Theme.touch
    opacity: control.interactable ? 1 : 0.45

    Rectangle { anchors.fill: parent; radius: Theme.radius; color: Theme.night; border { width: 2; color: Theme.raised } }
    Repeater {
        model: root.options.length
        TapArea {
            id: segment
            required property int index
            readonly property var option: root.options[index] ?? ({ text: "", picture: "" })
            readonly property bool current: index === root.control.value
            x: index * width
            width: root.width / root.options.length
            height: root.height
            onClicked: root.control.Choose(index)

            Rectangle {
                anchors { fill: parent; margins: 6 }
                visible: segment.current || segment.pressed
                radius: Theme.radius - 5
                color: Theme.raised
                border { width: segment.current ? 3 : 0; color: Theme.gold }
            }
            Row {
                anchors.centerIn: parent
                spacing: Theme.gap / 3
                Image {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: segment.option.picture !== ""
                    source: segment.option.picture
                    sourceSize: Qt.size(52, 52)
                }
                Label {
                    anchors.verticalCenter: parent.verticalCenter
                    text: segment.option.text
                    color: segment.current ? Theme.gold : Theme.muted
                    font.weight: Font.DemiBold
                }
            }
        }
    }
}
