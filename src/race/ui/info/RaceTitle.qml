import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// Which race it is: class, name, length, ground and course.
GameGroup {
    id: root

    required property var screen
    required property real room  // for the name and its marks

    width: facts.x + facts.width + Theme.gap
    height: Theme.touch

    Plate { anchors.fill: parent }
    GameImage {
        control: root.screen.m_imgBackgroundRegion
        anchors { fill: parent; margins: 3 }
        fillMode: Image.PreserveAspectCrop
        opacity: 0.3
    }
    ClassBadge { control: root.screen.objClass; x: 10; y: 8; size: 80 }
    Column {
        id: facts
        x: 100
        anchors.verticalCenter: parent.verticalCenter

        Row {
            spacing: 10
            GameText { control: root.screen.txtRaceTitle; width: Math.min(implicitWidth, root.room - marks.width); baseSize: 32; font.weight: Font.Bold }
            Row {
                id: marks
                Mark { control: root.screen.m_objIconRaceCreatedByUser; name: "ui/user"; y: 4; size: 32 }
                Mark { control: root.screen.m_objIconRaceCreatedByGuild; name: "ui/guild"; y: 4; size: 32 }
            }
        }
        Row {
            spacing: 18
            GameText { control: root.screen.txtRaceDistanceTitle; baseSize: 24; baseColour: Theme.gold; font.weight: Font.DemiBold }
            GameText { control: root.screen.txtRaceType; baseSize: 24 }
            GameText { control: root.screen.txtRegion; baseSize: 24 }
        }
    }
}
