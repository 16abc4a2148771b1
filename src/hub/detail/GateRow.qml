import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GateHorseElement.
Surface {
    id: root

    required property var controls
    required property Columns table
    readonly property var runner: controls.runner.parts

    button: controls.m_btnClick
    own: runner.objOwn.shown
    color: down ? Theme.line : own ? Theme.ownRow : controls.runner.shown ? Theme.row : Theme.veil

    TableCell { columns: root.table; column: 0; GateLabel { anchors.centerIn: parent; control: root.controls.gateElement } }
    Item {
        anchors.fill: parent
        visible: root.controls.runner.shown

        TableCell { columns: root.table; column: 1; GateRunnerView { anchors.fill: parent; control: root.controls.runner } }
        TableText { columns: root.table; column: 2; control: root.runner.m_textCareer; baseSize: Theme.captionSize - 2 }
        TableCell {
            columns: root.table
            column: 3
            ArmourIcons { anchors.centerIn: parent; control: root.runner.dicArmorSkinUIs; size: 46; touchWidth: 64; touchHeight: 49; columns: 2 }
        }
    }
    WidgetView {
        x: root.table.places[1].x
        width: root.width - x - Theme.gap
        height: root.height
        control: root.controls.m_selectText

        Icon { x: 11; anchors.verticalCenter: parent.verticalCenter; name: "ui/gate"; size: 56; opacity: 0.35 }
        Label { x: 96; height: parent.height; text: "Free gate"; font.pixelSize: Theme.rowSize - 2 }
        WidgetView {
            anchors { right: parent.right; verticalCenter: parent.verticalCenter }
            width: 200
            height: 64
            control: root.controls.m_selectBtn

            Rectangle { anchors.fill: parent; radius: height / 2; color: "transparent"; border { width: 3; color: Theme.gold } }
            Label { anchors.centerIn: parent; text: "+  Enter"; color: Theme.gold; font.weight: Font.DemiBold }
        }
    }
}
