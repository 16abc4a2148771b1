import QtQml
import QtQuick
import Trovenna.controls
import Trovenna.stage

ScreenView {
    id: root

    readonly property var coats: [["#7a3d1d", "#1d1411"], ["#3b2318", "#15100d"], ["#a86a3c", "#d8c09a"], ["#8d8b88", "#55524e"]]
    readonly property var silks: ["#c62828", "#1565c0", "#f9a825", "#2e7d32"]

    Instantiator {
        id: horses
        model: 4
        delegate: Runner {
            required property int index
            readonly property QtObject place: root.screen["place" + index]
            readonly property QtObject animator: root.screen["animator" + index]
            x: place.position3d.x
            z: place.position3d.z
            speed: animator.values.speed ?? 0
            playbackRate: animator.playbackRate
            bodyColor: root.coats[index][0]
            maneColor: root.coats[index][1]
            silksColor: root.silks[index]
            number: index + 1
        }
    }
    RaceStage {
        anchors.fill: parent
        runners: [0, 1, 2, 3].map(i => horses.objectAt(i))
        animationTime: root.screen.animator0.time
        followZ: root.screen.camera.position3d.z
        course { name: "TOKYO"; distance: 1200 }
    }
    GameButton {
        control: root.screen.btnBack
        anchors { left: parent.left; top: parent.top; margins: Theme.gap }
        icon: "qrc:/assets/icons/ui/back.png"
        kind: "other"
    }
}
