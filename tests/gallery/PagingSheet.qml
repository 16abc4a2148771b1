import QtQuick
import Trovenna.controls
import Trovenna.widgets
import Trovenna.spare

// Page bars at different pages.
ScreenView {
    id: root

    Column {
        anchors { fill: parent; margins: Theme.margin }
        spacing: Theme.gap / 2

        Repeater {
            model: 5
            PageBar { required property int index; control: root.screen["bar" + index] }
        }
        Repeater {
            model: 4
            StepPageBar { required property int index; control: root.screen["steps" + index] }
        }
    }
}
