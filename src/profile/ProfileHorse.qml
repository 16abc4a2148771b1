import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    GameButton {
        control: root.screen.btnBack
        anchors { left: parent.left; top: parent.top; margins: Theme.gap }
        icon: "qrc:/assets/icons/ui/back.png"
        kind: "other"
    }
}
