import QtQuick
import Trovenna.controls

PopupView {
    id: root
    fixedTitle: "Settings"

    component Setting: Item {
        property alias name: label.text
        default property alias control: place.data
        width: parent.width
        height: Theme.touch
        Label {
            id: label
            anchors.verticalCenter: parent.verticalCenter
            color: Theme.text
            font.pixelSize: Theme.textSize
        }
        Item {
            id: place
            anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
            width: 560
        }
    }

    Setting {
        name: "Sound"
        GameSlider { control: root.screen.m_sliderSound; width: parent.width }
    }
    Setting {
        name: "Music"
        GameSlider { control: root.screen.m_sliderMusic; width: parent.width }
    }
    Setting {
        name: "Notifications"
        GameToggle { control: root.screen.m_btnNotification; kind: "switch"; anchors.right: parent.right }
    }
    Setting {
        name: "Version"
        GameText {
            control: root.screen.m_textVersion
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            baseColour: Theme.muted
        }
    }
    buttons: [
        GameButton {
            control: root.screen.m_btnTerm
            text: "Privacy policy"
            kind: "other"
            implicitWidth: 340
        },
        GameButton {
            control: root.screen.m_btnClose
            text: "Close"
            implicitWidth: 340
        }
    ]
}
