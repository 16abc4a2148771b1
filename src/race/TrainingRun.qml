import QtQuick
import Trovenna.controls
import Trovenna.stage

ScreenView {
    id: root

    readonly property var coats: [["#7a3d1d", "#1d1411"], ["#3b2318", "#15100d"], ["#a86a3c", "#d8c09a"], ["#8d8b88", "#55524e"]]
    readonly property var silks: ["#c62828", "#1565c0", "#f9a825", "#2e7d32"]

    component Lane: Runner {
        required property int lane
        readonly property QtObject place: root.screen["place" + lane]
        readonly property QtObject animator: root.screen["animator" + lane]
        x: place.position3d.x
        z: place.position3d.z
        speed: animator.values.speed ?? 0
        playbackRate: animator.playbackRate
        bodyColor: root.coats[lane][0]
        maneColor: root.coats[lane][1]
        silksColor: root.silks[lane]
        number: lane + 1
    }
    Lane { id: first; lane: 0 }
    Lane { id: second; lane: 1 }
    Lane { id: third; lane: 2 }
    Lane { id: fourth; lane: 3 }

    RaceStage {
        anchors.fill: parent
        runners: [first, second, third, fourth]
        animationTime: root.screen.animator0.time
        followZ: root.screen.camera.position3d.z
        fieldOfView: 22
        course { name: "TOKYO"; distance: 1200 }
    }
    GameButton {
        control: root.screen.btnBack
        anchors { left: parent.left; top: parent.top; margins: Theme.gap }
        icon: "qrc:/assets/icons/ui/back.png"
        kind: "other"
    }
}
