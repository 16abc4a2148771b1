import QtQuick
import Trovenna.controls

// A ToggleUI as a tab.
GameGroup {
    id: root

    property string text

    GameToggle {
        control: root.control.parts.toggle
        text: root.text
        kind: "tab"
    }
}
