import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// The level of a HorseProfile, which can be raised, and the traits that the horse was born with.
Glass {
    id: root

    required property var horse  // the profile's parts

    width: 580
    height: Theme.touch + Theme.gap / 2

    Item {
        width: 236
        height: parent.height

        Rectangle {
            anchors { fill: parent; margins: 8 }
            radius: Theme.radius
            visible: tap.control.shown
            color: tap.pressed ? Theme.line : Theme.raised
            border { width: 2; color: root.horse.objCanLevelUp.shown ? Theme.turf : Theme.line }
        }
        Row {
            anchors.centerIn: parent
            spacing: Theme.gap / 3
            GameText {
                anchors.verticalCenter: parent.verticalCenter
                control: root.horse.m_textUserLevel
                baseColour: Theme.gold
                baseSize: Theme.headSize + 4
                font.family: Theme.titleFont
            }
            Icon { anchors.verticalCenter: parent.verticalCenter; visible: tap.control.shown; name: "ui/arrow_up"; size: 36 }
        }
        WidgetView {
            x: parent.width - 26
            y: 2
            control: root.horse.objCanLevelUp
            Rectangle { width: 26; height: 26; radius: 13; visible: tap.control.shown; color: Theme.turf; border { width: 3; color: Theme.night } }
        }
        Tap { id: tap; control: root.horse.m_btnExp }
    }
    TraitRow { anchors { right: parent.right; rightMargin: Theme.gap / 2; verticalCenter: parent.verticalCenter } control: root.horse.traits; size: 82 }
}
