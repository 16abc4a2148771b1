import QtQuick
import Trovenna.controls
import Trovenna.race

// Live or not, the race's time, and how far there is to go.
Plate {
    id: root

    required property var screen

    width: 560
    height: Theme.touch

    Rectangle {
        id: status
        x: 16
        y: 18
        width: 124
        height: 46
        radius: 6
        color: root.screen.txtRaceStatus.text === "LIVE" ? Theme.danger : Theme.line

        HudText { control: root.screen.txtRaceStatus; anchors.centerIn: parent; baseSize: 34 }
    }
    GameText {
        control: root.screen.txtTime
        anchors { left: status.right; leftMargin: 20; verticalCenter: status.verticalCenter }
        baseSize: 38
    }
    GameText {
        control: root.screen.txtRaceDistance
        anchors { right: flag.left; rightMargin: 12; verticalCenter: status.verticalCenter }
        baseSize: Theme.headSize
        baseColour: Theme.gold
        font.weight: Font.Bold
    }
    Image {
        id: flag
        anchors { right: parent.right; rightMargin: 16; verticalCenter: status.verticalCenter }
        width: 40
        height: 40
        source: "qrc:/assets/icons/ui/finish.png"
        sourceSize: Qt.size(80, 80)
    }
    GameBar { control: root.screen.imgDistanceRun; x: 16; y: 76; width: parent.width - 32; height: 10 }
}
