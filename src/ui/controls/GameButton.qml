import QtQuick
import Trovenna.controls
import Trovenna.view

// Something to tap. `kind` tells how much it matters: "main", "other", "quiet" (no surface) or "danger". Its text is a
// label control, or a fixed one; an icon stands before the text or alone.
Item {
    id: root

    required property QtObject control
    property QtObject label: null
    property string text
    property string icon
    property string kind: "main"
    property int textSize: Theme.textSize
    readonly property bool pressed: area.pressed && area.containsMouse

    readonly property color accent: kind === "main" ? Theme.gold : kind === "danger" ? Theme.danger : Theme.text
    // Dimmed, a bright surface would swallow its words: a locked button keeps only the outline of its colour.
    readonly property bool hollow: !control.interactable && (kind === "main" || kind === "danger")
    readonly property color surface: hollow ? Theme.night
        : kind === "main" ? (pressed ? Theme.goldPressed : Theme.gold)
        : kind === "danger" ? (pressed ? Qt.darker(Theme.danger, 1.2) : Theme.danger)
        : kind === "quiet" ? (pressed ? Theme.raised : "transparent")
        : (pressed ? Theme.line : Theme.raised)
    readonly property color ink: hollow ? accent : kind === "main" ? Theme.goldInk : Theme.text

    implicitWidth: Math.max(Theme.touch, content.implicitWidth + (hasText ? Theme.margin * 2 : Theme.gap))
    implicitHeight: Theme.touch
    readonly property bool hasText: label !== null || text !== ""

    Rectangle {
        anchors.fill: parent
        radius: Theme.radius
        color: root.surface
        border { width: root.kind === "other" || root.hollow ? 2 : 0; color: root.hollow ? root.accent : Theme.line }
        opacity: root.control.interactable ? 1 : 0.45
        scale: root.pressed ? 0.97 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }

        Row {
            id: content
            anchors.centerIn: parent
            spacing: Theme.gap / 2

            Image {
                visible: root.icon !== ""
                anchors.verticalCenter: parent.verticalCenter
                source: root.icon
                sourceSize: Qt.size(56, 56)
                mipmap: true
            }
            Loader {
                anchors.verticalCenter: parent.verticalCenter
                active: root.hasText
                sourceComponent: root.label ? labelText : fixedText
            }
        }
    }

    Component {
        id: labelText
        GameText { control: root.label; baseColour: root.ink; baseSize: root.textSize; font.weight: Font.DemiBold }
    }
    Component {
        id: fixedText
        Label { text: root.text; color: root.ink; font.pixelSize: root.textSize; font.weight: Font.DemiBold }
    }

    MouseArea {
        id: area
        anchors.fill: parent
        enabled: root.control.interactable
        onClicked: root.control.Press()
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
