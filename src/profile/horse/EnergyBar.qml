import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.profile

// An EnergyGauge. Its bolt beats while the horse has no energy.
WidgetView {
    id: root

    readonly property var signs: parts.icon.values

    implicitWidth: 560
    implicitHeight: Theme.touch

    Icon {
        id: bolt
        anchors.verticalCenter: parent.verticalCenter
        name: root.signs.Recovering ? "ui/energy" : "booster/ENERGY"
        size: 56
        SequentialAnimation on scale {
            running: root.visible && (root.signs.Warning ?? false)
            loops: Animation.Infinite
            alwaysRunToEnd: true
            NumberAnimation { to: 1.3; duration: Theme.calm * 2; easing.type: Easing.InOutSine }
            NumberAnimation { to: 1; duration: Theme.calm * 2; easing.type: Easing.InOutSine }
        }
    }
    Item {
        anchors { left: bolt.right; right: add.left; margins: Theme.gap * 2 / 3 }
        height: parent.height

        GameText {
            y: 14
            height: 40
            control: root.parts.m_textEnergy
            baseSize: Theme.smallSize
            baseColour: root.signs.Warning ? Theme.danger : Theme.text
            font.weight: Font.Bold
        }
        GameText {
            anchors.right: parent.right
            y: 14
            height: 40
            control: root.parts.m_textCountDownEnergy
            baseSize: Theme.captionSize
            baseColour: Theme.muted
        }
        GameBar { y: 60; width: parent.width; height: 16; control: root.parts.m_imgEnergy; colour: control.tint }
    }
    GameButton { id: add; anchors.right: parent.right; control: root.parts.btnAddMoreEnergy; icon: "qrc:/assets/icons/ui/plus.png"; kind: "quiet" }
}
