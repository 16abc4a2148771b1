import QtQuick
import Trovenna.stage

// One horse from several sides, in several coats and clips.
HorseStage {
    width: 1280
    height: 720

    property int shot: 0
    readonly property var shots: [
        { body: "#7a3d1d", mane: "#2b1d17", yaw: 60 },
        { body: "#8d8a86", mane: "#d8d4cc", yaw: 90, idle: 1 },
        { body: "#2c1c16", mane: "#120d0b", yaw: 130, speed: 1 },
        { body: "#a5562a", mane: "#c08a50", yaw: 35, jockey: true },
        { body: "#d9b27a", mane: "#f0e6d0", yaw: 250, speed: 1, jockey: true },
        { body: "#7a3d1d", mane: "#2b1d17", yaw: 80, speed: 2, jockey: true }
    ]
    readonly property var now: shots[shot]

    bodyColor: now.body
    maneColor: now.mane
    viewYaw: now.yaw
    idle: now.idle ?? 0
    speed: now.speed ?? 0
    jockey: now.jockey ?? false
    horse.blaze: shot % 2 == 0
    horse.number: 7
    animationTime: 0.2 + shot * 0.35
}
