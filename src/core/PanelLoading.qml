import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    Rectangle {
        anchors.fill: parent
        color: Theme.night
    }
    Image {
        anchors.centerIn: parent
        source: "qrc:/assets/pictures/logo.png"
        width: 860
        fillMode: Image.PreserveAspectFit
        mipmap: true
    }
    GameBar {
        control: root.screen.img_process
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 160 }
        width: 900
    }
}
