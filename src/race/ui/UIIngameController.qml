import QtQuick
import Trovenna.controls

// Holds the panels of a race.
ScreenView {
    id: root

    // Whatever is large and moves is drawn by shaders of its own. They are compiled here, while the race loads, or the
    // winner's plate would hold up the picture.
    Item {
        opacity: 0.01
        visible: x < 1

        NumberAnimation on x { to: 1; duration: 200 }
        Label { text: "large ".repeat(60) }
        Rectangle { width: 40; height: 40; radius: 8 }
    }
    GameText {
        control: root.screen.txtMiniError
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 140 }
        baseColour: Theme.danger
        style: Text.Outline
        styleColor: Theme.night
    }
}
