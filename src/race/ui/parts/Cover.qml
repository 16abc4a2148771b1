import QtQuick
import Trovenna.controls
import Trovenna.view

// Hides the race and keeps touches from it.
Rectangle {
    anchors.fill: parent
    color: Theme.night

    Shield { anchors.fill: parent }
    Image {
        anchors.fill: parent
        source: "qrc:/assets/pictures/login_background.jpg"
        fillMode: Image.PreserveAspectCrop
        opacity: 0.5
    }
    Image {
        anchors { centerIn: parent; verticalCenterOffset: -parent.height * 0.32 }  // above the floodlights
        source: "qrc:/assets/pictures/logo.png"
        width: 720
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
}
