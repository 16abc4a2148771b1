import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    GameImage {
        control: root.screen.m_imgBG
        placeholder: "qrc:/assets/pictures/sign_in_background.jpg"
        fillMode: Image.PreserveAspectCrop
        side: Image.AlignLeft  // the panels stand at the right
        anchors.fill: parent
    }
    // Darker where the panels stand.
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            orientation: Gradient.Horizontal
            GradientStop { position: 0.45; color: "transparent" }
            GradientStop { position: 1; color: Theme.shade }
        }
    }
    GameText {
        control: root.screen.m_textVersion
        anchors { left: parent.left; bottom: parent.bottom; margins: Theme.gap / 2; leftMargin: root.sideMargin }
        baseColour: Theme.muted
        baseSize: Theme.smallSize
    }
}
