import QtQuick
import Trovenna.controls

// Holds the panels of a race.
ScreenView {
    id: root

    GameText {
        control: root.screen.txtMiniError
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: 140 }
        baseColour: Theme.danger
        style: Text.Outline
        styleColor: Theme.night
    }
}
