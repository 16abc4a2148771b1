import QtQuick
import Trovenna.controls
import Trovenna.kit

// A GateResultHorseElement.
Surface {
    id: root

    required property var controls
    required property Columns table
    readonly property var runner: controls.runner.parts

    button: controls.m_btnClick
    own: runner.objOwn.shown

    Item {
        anchors { fill: parent; margins: 2 }
        opacity: 0.4
        GameImage { anchors.fill: parent; control: root.controls.m_imgBg; fillMode: Image.Stretch }
    }
    TableCell { columns: root.table; column: 0; GameImage { anchors.centerIn: parent; width: 80; height: 80; control: root.controls.m_imgRank } }
    TableText { columns: root.table; column: 0; control: root.controls.m_textRank; baseSize: Theme.textSize; font.weight: Font.Bold }
    TableCell { columns: root.table; column: 1; GateLabel { anchors.centerIn: parent; control: root.controls.gateElement } }
    TableCell { columns: root.table; column: 2; GateRunnerView { anchors.fill: parent; control: root.controls.runner } }
    TableText { columns: root.table; column: 3; control: root.controls.m_textBloodline; baseSize: Theme.smallSize }
    TableText { columns: root.table; column: 4; control: root.runner.m_textCareer; baseSize: Theme.captionSize }
    TableCell { columns: root.table; column: 5; ArmourIcons { anchors.centerIn: parent; control: root.runner.dicArmorSkinUIs; size: 60 } }
    TableText { columns: root.table; column: 6; control: root.controls.txtExp }
    TableText { columns: root.table; column: 7; control: root.controls.txtPrize; baseColour: Theme.gold; font.weight: Font.DemiBold }
    TableCell {
        columns: root.table
        column: 8
        GameButton {
            anchors.centerIn: parent
            implicitHeight: 78
            control: root.controls.m_btnShowJackpotRewardInfo
            icon: "qrc:/assets/icons/ui/gift.png"
            kind: "other"
            WidgetView {
                x: parent.width - 18
                y: -2
                control: root.controls.m_goJackpotRewardTooltipIcon
                Rectangle { width: 24; height: 24; radius: 12; color: Theme.gold }
            }
        }
    }
}
