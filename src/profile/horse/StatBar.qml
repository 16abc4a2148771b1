import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// A StatBarElement: what is saved in the stat's colour, what is added in white.
WidgetView {
    id: root

    property string stat
    property color colour

    implicitHeight: Theme.touch

    Icon { id: icon; anchors.verticalCenter: parent.verticalCenter; name: "stat/" + root.stat; size: 64 }
    GameImage { x: 36; y: 4; width: 36; height: 36; control: root.parts.iconUseDoping }

    Item {
        anchors { left: icon.right; right: buttons.left; margins: Theme.gap * 2 / 3 }
        height: parent.height

        GameText {
            y: 18
            control: root.parts.m_textName
            baseColour: Theme.muted
            baseSize: Theme.captionSize
            font { weight: Font.DemiBold; letterSpacing: 1.5 }
        }
        Row {
            anchors.right: parent.right
            y: 8
            GameText { height: 48; control: root.parts.m_textPoint; font.weight: Font.Bold }
            GameText {
                width: 62
                height: 48
                control: root.parts.m_textLevel
                baseColour: Theme.gold
                baseSize: Theme.headSize
                baseAlignment: Text.AlignRight
                font.family: Theme.titleFont
            }
        }
        GameBar { y: 60; width: parent.width; height: 16; control: root.parts.m_imgAddStatAmount; colour: Theme.text }
        WidgetView {
            y: 60
            control: root.parts.m_imgStatAmount
            Rectangle {
                width: Math.max(height, parent.parent.width * parent.control.fill)
                height: 16
                radius: 8
                visible: parent.control.fill > 0
                gradient: Gradient {
                    orientation: Gradient.Horizontal
                    GradientStop { position: 0; color: Qt.darker(root.colour, 1.5) }
                    GradientStop { position: 1; color: root.colour }
                }
            }
        }
    }
    Row {
        id: buttons
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        Step { control: root.parts.m_btnRemove; icon: "ui/minus" }
        Step { control: root.parts.m_btnAdd; icon: "ui/plus"; rim: Theme.turf }
    }

    component Step: Item {
        id: step
        required property QtObject control
        property alias icon: sign.name
        property color rim: Theme.muted

        width: 90
        height: Theme.touch
        opacity: control.interactable ? 1 : 0.25

        Rectangle {
            anchors.centerIn: parent
            width: 70
            height: width
            radius: width / 2
            color: tap.pressed ? Theme.line : Theme.raised
            border { width: 2; color: step.control.interactable ? step.rim : Theme.line }
            Icon { id: sign; anchors.centerIn: parent; size: 36 }
        }
        Tap { id: tap; control: step.control }
    }
}
