import QtQuick
import Trovenna.stage
import Trovenna.view

// The scenery of a race course.
Course {
    id: root

    required property var screen  // the controls by name
    required property QtObject placement

    name: screen.course.key
    ControlLink { control: root.screen.course }
}
