import QtQuick
import Trovenna.controls
import Trovenna.stage

ScreenView {
    id: root

    readonly property QtObject animator: screen.horse
    readonly property var colours: screen.coat.colours

    HorseStage {
        id: stage
        anchors.fill: parent
        speed: root.animator.values.speed ?? 0
        idle: root.animator.values.idle ?? 0
        animationTime: root.animator.time
        bodyColor: root.colours.body ?? "#7a3d1d"
        maneColor: root.colours.mane ?? "#1d1411"
        silksColor: root.colours.silks ?? "#c62828"
    }
    MouseArea {
        property real last
        anchors.fill: parent
        onPressed: mouse => last = mouse.x
        onPositionChanged: mouse => { stage.viewYaw -= (mouse.x - last) * 0.25; last = mouse.x }
    }
    GameButton {
        control: root.screen.btnBack
        anchors { left: parent.left; top: parent.top; margins: Theme.gap }
        icon: "qrc:/assets/icons/ui/back.png"
        kind: "other"
    }
}
