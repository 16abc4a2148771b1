import QtQuick
import Trovenna.controls

// One page of a page bar, or the dots between two of them.
GameGroup {
    id: root

    required property QtObject button
    required property QtObject label
    required property bool current

    GameButton {
        control: root.button
        label: root.label
        kind: root.current ? "other" : "quiet"
    }
}
