import QtQuick
import Trovenna.controls

// What lies behind the panels and windows of the main menu, and holds them.
ScreenView {
    Image {
        z: -1
        anchors.fill: parent
        source: "qrc:/assets/pictures/menu_background.jpg"
        fillMode: Image.PreserveAspectCrop

        Rectangle { anchors.fill: parent; color: Theme.veil; opacity: 0.7 }
    }
}
