import QtQuick
import Trovenna.controls

PopupView {
    id: root
    fixedTitle: "Settings"
    emblem: "ui/settings"

    component Setting: Item {
        property alias name: label.text
        property string icon
        default property alias control: place.data
        width: parent.width
        height: Theme.touch
        Rectangle { anchors { fill: parent; margins: -2 } radius: Theme.radius; color: Theme.row; border { width: 2; color: Theme.raised } }
        Image {
            id: sign
            anchors { left: parent.left; leftMargin: Theme.gap; verticalCenter: parent.verticalCenter }
            source: "qrc:/assets/icons/ui/" + parent.icon + ".png"
            sourceSize: Qt.size(52, 52)
            mipmap: true
        }
        Label {
            id: label
            anchors { left: sign.right; leftMargin: Theme.gap * 0.75; verticalCenter: parent.verticalCenter }
            color: Theme.text
            font.pixelSize: Theme.textSize
        }
        Item {
            id: place
            anchors { right: parent.right; rightMargin: Theme.gap; top: parent.top; bottom: parent.bottom }
            width: 520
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
        icon: "sound"
        Volume { control: root.screen.m_sliderSound }
    }
    Setting {
        name: "Music"
        icon: "music"
        Volume { control: root.screen.m_sliderMusic }
    }
    Setting {
        name: "Notifications"
        icon: "bell"
        GameToggle { control: root.screen.m_btnNotification; kind: "switch"; anchors.right: parent.right }
    }
    Setting {
        name: "Version"
        icon: "horseshoe"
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
