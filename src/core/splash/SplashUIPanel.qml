import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    Image {
        anchors.fill: parent
        source: "qrc:/assets/pictures/login_background.jpg"
        fillMode: Image.PreserveAspectCrop
        asynchronous: true
    }
    Rectangle {
        anchors.fill: parent
        color: Theme.shade
    }
    Image {
        anchors.centerIn: parent
        source: "qrc:/assets/pictures/logo.png"
        width: 1100
        fillMode: Image.PreserveAspectFit
        mipmap: true

        NumberAnimation on scale { from: 0.94; to: 1; duration: 600; easing.type: Easing.OutCubic }
    }
    GameText {
        control: root.screen.m_textVersion
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; margins: Theme.gap / 2 }
        baseColour: Theme.muted
        baseSize: Theme.smallSize
    }
}
