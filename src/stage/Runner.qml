import QtQuick

// One horse of a RaceStage. Any object with these properties will do.
QtObject {
    property bool shown: true
    property real x: 0              // its lane
    property real z: 0              // metres from the start
    property real speed: 0          // of the animator, see HorseModel
    property real idle: 0
    property real playbackRate: 1
    property color bodyColor: "#7a3d1d"
    property color maneColor: "#2b1d17"
    property color silksColor: "#c62828"
    property int number: 0
}
