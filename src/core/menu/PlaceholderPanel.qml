import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    Image {
        anchors.fill: parent
        source: "qrc:/assets/pictures/menu_background.jpg"
        fillMode: Image.PreserveAspectCrop
    }
    GameTitle {
        control: root.screen.txtTitle
        anchors.centerIn: parent
        baseSize: Theme.hugeSize
    }
    GameButton {
        control: root.screen.btnBack
        anchors { left: parent.left; top: parent.top; margins: Theme.gap }
        icon: "qrc:/assets/icons/ui/back.png"
        kind: "quiet"
    }
}
