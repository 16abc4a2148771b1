import QtQuick
import Trovenna.stage

// Twelve moments of one stride: the gallop (0 to 11), then the walk (12 to 23).
HorseStage {
    width: 900
    height: 560

    property int shot: 0
    readonly property bool gallops: shot < 12

    viewYaw: 90
    viewPitch: -4
    viewDistance: 6.5
    jockey: gallops
    speed: gallops ? 2 : 1
    animationTime: shot % 12 / 12 * (gallops ? 0.6 : 1.05)
}
