import QtQuick3D
import Trovenna.view

// Holds a weather's particles at their place in a 3D scene.
Node {
    id: root

    required property var screen  // the controls by name
    required property QtObject placement

    position: screen.place.position3d
    scale: screen.place.scale3d

    ControlLink { control: root.screen.place }
}
