import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.view

// A choice control as tabs. Tabs that are toggles of their own are `GameToggle { kind: "tab" }`.
WidgetView {
    id: root

    implicitWidth: row.width
    implicitHeight: Theme.touch
    opacity: control.interactable ? 1 : 0.45

    Row {
        id: row
        Repeater {
            model: root.control.options.length
            TapArea {
                id: tab
                required property int index
                readonly property bool current: index === root.control.value
                width: name.implicitWidth + Theme.margin * 1.25
                height: Theme.touch
                onClicked: root.control.Choose(index)

                Heading {
                    id: name
                    anchors.centerIn: parent
                    text: root.control.options[tab.index]?.text ?? ""
                    color: tab.current ? Theme.gold : tab.pressed ? Theme.text : Theme.muted
                    font.letterSpacing: 1
                }
                Rectangle {
                    anchors { bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
                    width: tab.current ? parent.width - Theme.gap : 0
                    height: 5
                    radius: 2
                    color: Theme.gold
                    Behavior on width { NumberAnimation { duration: Theme.quick } }
                }
            }
        }
    }
}
