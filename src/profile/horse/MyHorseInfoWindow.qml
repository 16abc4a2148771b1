import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

MenuWindow {
    id: root

    readonly property var horse: screen.horse.parts

    back: screen._btnBack
    fixedTitle: screen.horse.shown ? "" : "MY HORSE"
    tabs: NamePlate { horse: root.horse; visible: root.screen.horse.shown; widestName: 1200 }

    WidgetView {
        anchors.fill: parent
        control: root.screen.horse

        Column {
            id: left
            anchors.verticalCenter: parent.verticalCenter
            spacing: Theme.gap / 2
            LevelPanel { horse: root.horse }
            StatsPanel { horse: root.horse }
        }
        Column {
            anchors { centerIn: parent; horizontalCenterOffset: 10 }
            spacing: Theme.gap
            HorseAvatar {
                width: 660
                control: root.screen._horseAvatarUIController
                frame: Theme.gold
                Celebration { anchors.centerIn: parent; control: root.horse.vfxLevelUp }
                Celebration { anchors.centerIn: parent; control: root.horse.vfxStatsUp; colour: Theme.sky }
            }
            ArmourIcons { anchors.horizontalCenter: parent.horizontalCenter; control: root.screen._dicArmorSkinUIs; size: 120 }
        }
        Column {
            anchors { right: parent.right; top: left.top }
            spacing: Theme.gap / 2
            CareerPanel { horse: root.horse }
            AbilitiesPanel { horse: root.horse }
        }
    }
}
