import QtQuick

// The light behind good news, which turns slowly.
Image {
    id: root

    source: "qrc:/assets/pictures/controls/Rays.png"
    width: 1700
    height: width

    RotationAnimation on rotation { running: root.visible; from: 0; to: 360; duration: 60000; loops: Animation.Infinite }
}
