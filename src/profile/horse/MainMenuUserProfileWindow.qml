import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile
import Trovenna.view

// The horse stands free in the middle: what it is at the left, what it does at the right, what it wears below.
ScreenView {
    id: root

    readonly property var horse: screen.horse.parts
    readonly property bool dressing: screen.itemWindow.shown

    Rectangle {
        width: parent.width
        height: 230
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.night, 0.92) }
            GradientStop { position: 0.45; color: Qt.alpha(Theme.night, 0.66) }
            GradientStop { position: 1; color: Qt.alpha(Theme.night, 0) }
        }
    }
    Rectangle {
        anchors.bottom: parent.bottom
        width: parent.width
        height: 320
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.night, 0) }
            GradientStop { position: 1; color: Qt.alpha(Theme.night, 0.9) }
        }
    }

    WidgetView {
        anchors.fill: parent
        control: root.screen.horse

        GameDraggable {
            id: stage
            anchors { left: left.right; right: right.left; top: parent.top; bottom: parent.bottom; topMargin: Theme.headHeight; bottomMargin: 230 }
            control: root.screen.turntable
            axes: Qt.Horizontal

            Celebration { anchors.centerIn: parent; control: root.horse.vfxLevelUp }
            Celebration { anchors.centerIn: parent; control: root.horse.vfxStatsUp; colour: Theme.sky }
        }

        NamePlate {
            x: root.sideMargin + Theme.touch + Theme.gap
            y: (Theme.headHeight - height) / 2
            horse: root.horse
            widestName: root.width - 2 * root.sideMargin - 1132

            Mark { control: root.screen.objIconNewRecord; name: "status/new_record"; size: 56 }
            Mark { control: root.screen.objIconVipPass; name: "status/vip_pass"; size: 56 }
            Mark { control: root.screen.m_borrowIcon; name: "status/RENTING"; size: 56 }
            Mark { control: root.screen.m_imgHorseInactive; name: "ui/ban"; size: 56 }
        }

        Column {
            id: left
            anchors { left: parent.left; bottom: parent.bottom; margins: Theme.gap; leftMargin: root.sideMargin }
            spacing: Theme.gap / 2
            LevelPanel { horse: root.horse }
            StatsPanel { horse: root.horse }
        }

        Column {
            id: right
            anchors { right: parent.right; rightMargin: root.sideMargin; top: left.top }
            spacing: Theme.gap / 2
            visible: !root.dressing
            CareerPanel {
                horse: root.horse
                GameButton {
                    control: root.screen.m_btnRaceHistory
                    text: "History"
                    icon: "qrc:/assets/icons/ui/history.png"
                    kind: "other"
                    textSize: Theme.smallSize
                    implicitWidth: 258
                }
                GameButton {
                    control: root.screen.m_btnShowNewRecordDetails
                    text: "Records"
                    icon: "qrc:/assets/icons/ui/trophy.png"
                    kind: "other"
                    textSize: Theme.smallSize
                    implicitWidth: 258
                }
            }
            AbilitiesPanel { horse: root.horse }
        }

        Row {
            anchors { horizontalCenter: stage.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.gap / 2 }
            spacing: Theme.gap / 2
            visible: !root.dressing
            SlotRow { control: root.screen.m_equipmentSlots; size: 128 }
            Column {
                spacing: 6
                GameButton { control: root.screen.m_btnItems; icon: "qrc:/assets/icons/ui/bag.png"; kind: "other"; implicitWidth: 128; implicitHeight: 128 }
                Caption { anchors.horizontalCenter: parent.horizontalCenter; text: "Items"; color: Theme.text }
            }
        }

        HorseItemView {
            anchors { left: left.right; right: parent.right; top: parent.top; bottom: left.bottom; topMargin: Math.min(left.y, 156); rightMargin: root.sideMargin }
            control: root.screen.itemWindow
        }
    }

    Rectangle { z: -1; anchors.fill: parent; visible: !root.screen.horse.shown; color: Theme.veil }
    LoadFailure {
        visible: !root.screen.horse.shown && !root.screen.tfmLoadingPanel.shown
        retry: root.screen.m_btnRefresh
        text: "The horse could not be loaded"
    }

    WidgetView {
        anchors.fill: parent
        control: root.screen.tfmLoadingPanel
        Rectangle { anchors.fill: parent; color: Qt.alpha(Theme.night, 0.4); Shield { anchors.fill: parent } }
        Spinner { anchors.centerIn: parent; width: 132 }
    }

    GameButton { x: root.sideMargin; y: (Theme.headHeight - height) / 2; control: root.screen.m_btnBack; icon: "qrc:/assets/icons/ui/back.png"; kind: "other" }
    Row {
        x: parent.width - width - root.sideMargin
        y: (Theme.headHeight - height) / 2
        spacing: Theme.gap * 2 / 3
        GameButton { control: root.screen.m_btnRefresh; icon: "qrc:/assets/icons/ui/refresh.png"; kind: "other" }
        GameButton { control: root.screen.m_btnQuit; icon: "qrc:/assets/icons/ui/logout.png"; text: "Quit"; kind: "other" }
    }
}
