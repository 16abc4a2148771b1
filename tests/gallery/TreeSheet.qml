import QtQuick
import Trovenna.controls
import Trovenna.widgets

// A side menu in three states.
ScreenView {
    id: root

    Row {
        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.margin * 2

        TreeMenuView { control: root.screen.folded; width: 440 }
        TreeMenuView { control: root.screen.unfolded; width: 440 }
        TreeMenuView { control: root.screen.long; width: 440 }
    }
}
