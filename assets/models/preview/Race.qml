import QtQuick
import Trovenna.stage

// A field of twelve on every course. With --speed it runs by the clock.
RaceStage {
    id: race
    width: 1280
    height: 720

    property int shot: -1   // none: moving
    property real time: 0.2
    readonly property var shots: [
        ["TOKYO", "LEFT", 1600], ["TOKYO CITY", "BACK", 1600], ["LIGHT CITY", "LEFT", 1600], ["GALAXY ROAD", "BACK", 1600],
        ["SEOUL", "FRONT", 1600], ["TOKYO", "RIGHT", 560], ["LIGHT CITY", "BACK", 560], ["TOKYO CITY", "TOP", 560]
    ]
    readonly property var now: shots[Math.max(0, shot)]

    course.name: now[0]
    course.distance: now[2]
    course.dirt: shot === 2 || shot === 5
    view: now[1]
    followZ: 500 + 17 * time
    animationTime: time

    FrameAnimation { running: race.shot < 0; onTriggered: race.time += frameTime }

    Component {
        id: entry
        Runner {
            property int gate
            x: gate - 6.033
            z: race.followZ + gate * 37 % 12 - 5
            speed: 2
            playbackRate: 1.5 + 0.01 * gate
            number: gate + 1
            bodyColor: ["#7a3d1d", "#3a2015", "#8d8a86", "#a5562a"][gate % 4]
            silksColor: Qt.hsla(gate / 12, 0.8, 0.5, 1)
        }
    }
    Component.onCompleted: runners = Array.from({ length: 12 }, (_, gate) => entry.createObject(race, { gate }))
}
