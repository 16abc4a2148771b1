import QtQuick
import Trovenna.controls
import Trovenna.view

// An InputFieldSprite: a field with an icon before the text, and an eye that shows a password.
GameInput {
    id: root

    readonly property QtObject eye: control.parts.tgShowHidePassword
    leftInset: 92
    rightInset: eye.shown ? Theme.touch : Theme.gap

    GameImage {
        control: root.control.parts.m_icon
        anchors { left: parent.left; leftMargin: Theme.gap; bottom: parent.bottom; bottomMargin: (Theme.touch - height) / 2 }
        width: 48
        height: 48
    }
    GameImage {
        control: root.control.parts.m_lineDeco
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; leftMargin: Theme.radius; rightMargin: Theme.radius }
        height: 4  // on the field's lower edge
        fillMode: Image.Stretch
    }
    Item {
        id: toggle
        anchors { right: parent.right; bottom: parent.bottom }
        width: Theme.touch
        height: Theme.touch

        Image {
            anchors.centerIn: parent
            source: root.eye.on ? "qrc:/assets/icons/ui/eye.png" : "qrc:/assets/icons/ui/eye_off.png"
            sourceSize: Qt.size(52, 52)
        }
        TapArea { anchors.fill: parent; onClicked: root.eye.Press() }
        ControlLink { control: root.eye; item: toggle }
    }
}
