import QtQuick
import Trovenna.controls

PopupView {
    id: root
    panelWidth: 260

    GameGroup {
        anchors.horizontalCenter: parent.horizontalCenter
        control: root.screen.loadingIcon
        BusyIcon {}
    }
}
