import QtQuick

// Stands for a 3D view.
Item {
    required property var screen
    required property QtObject placement
    readonly property QtObject stage: null
}
