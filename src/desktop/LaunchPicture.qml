import QtQuick

// What the window opens on while the first scene is being made. The logo stands where that scene has it too.
Rectangle {
    anchors.fill: parent
    color: "#0B1220"

    Image {
        anchors.centerIn: parent
        source: "qrc:/assets/pictures/logo.png"
        width: 1034
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
}
