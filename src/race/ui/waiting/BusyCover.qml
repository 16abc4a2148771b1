import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.race

// An ErrorLoadingPanel in place of a race that isn't there yet.
ScreenView {
    id: root

    Cover {}
    Spinner { anchors { centerIn: parent; verticalCenterOffset: 130 } width: 110 }
    GameText { control: root.screen.txtReason; anchors { centerIn: parent; verticalCenterOffset: 250 } baseSize: Theme.headSize }
}
