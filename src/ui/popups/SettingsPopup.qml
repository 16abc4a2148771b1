import QtQuick
import Trovenna.controls

PopupView {
    id: root
    fixedTitle: "Settings"
    emblem: "ui/settings"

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

    component Volume: Item {
        property alias control: slider.control
        anchors.fill: parent
        GameSlider { id: slider; width: parent.width - 110 }
        Label {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            text: Math.round(slider.control.value * 100) + "%"
            color: Theme.text
            font.pixelSize: Theme.textSize
        }
    }

    Setting {
        name: "Sound"
        Volume { control: root.screen.m_sliderSound }
    }
    Setting {
        name: "Music"
        Volume { control: root.screen.m_sliderMusic }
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
