import QtQuick
import Trovenna.controls
import Trovenna.view

// Something to tap. `kind` tells how much it matters: "main", "other", "quiet" (no surface) or "danger". Its text is a
// label control, or while that is empty a fixed one; an icon stands before the text or alone. What is too long for it
// gets smaller.
Item {
    id: root

    required property QtObject control
    property QtObject label: null
    property string text
    property string icon
    property string kind: "main"
    property int textSize: Theme.textSize
    readonly property bool pressed: area.pressed

    readonly property color surface: !control.interactable ? Theme.panel
        : kind === "main" ? Theme.gold : kind === "danger" ? Theme.danger : Theme.raised
    readonly property color ink: !control.interactable ? Theme.muted : kind === "main" ? Theme.goldInk : Theme.text
    readonly property bool hasText: label !== null || text !== ""
    readonly property int edge: control.interactable && kind !== "quiet" ? 7 : 0  // it stands on, and sinks into

    // On one line, in the button's own ink and size: what a price is written in elsewhere can't be read on gold.
    function worded(label, size) {
        return label.text && label.Html(size)
            .replace(/<\/?(font|span)[^>]*>/g, "")
            .replace(/(height|width)="\d+"/g, `$1="${Math.round(size * 1.18)}"`)
            .replace(/<br>/g, " ")
    }

    readonly property real roomy: content.implicitWidth + (hasText ? Theme.margin * 1.5 : Theme.gap)
    implicitWidth: Math.max(Theme.touch, roomy)
    implicitHeight: Theme.touch

    Rectangle {
        anchors.fill: parent
        visible: root.edge > 0
        radius: Theme.radius
        color: Qt.darker(root.surface, 1.7)
    }
    Rectangle {
        id: face
        y: root.pressed ? root.edge : 0
        width: parent.width
        height: parent.height - root.edge
        radius: Theme.radius
        color: root.pressed ? Theme.raised : "transparent"  // without a surface
        gradient: root.kind === "quiet" ? null : shine
        border {
            width: root.kind === "quiet" ? 0 : 2
            color: root.control.interactable ? Qt.lighter(root.surface, root.kind === "main" ? 1.25 : 1.4) : Theme.line
        }
        Behavior on y { NumberAnimation { duration: Theme.quick / 2 } }

        Gradient {
            id: shine
            GradientStop { position: 0; color: root.pressed ? root.surface : Qt.lighter(root.surface, 1.18) }
            GradientStop { position: 1; color: Qt.darker(root.surface, 1.12) }
        }
        Row {
            id: content
            anchors.centerIn: parent
            spacing: Theme.gap / 2
            scale: Math.min(1, (face.width - Theme.gap) / Math.max(1, implicitWidth), face.height / Math.max(1, implicitHeight))

            Image {
                visible: root.icon !== ""
                anchors.verticalCenter: parent.verticalCenter
                source: root.icon
                sourceSize: Qt.size(56, 56)
                mipmap: true
                opacity: root.control.interactable ? 1 : 0.5
            }
            Loader {
                anchors.verticalCenter: parent.verticalCenter
                active: root.label !== null
                visible: active && root.label.text !== ""
                sourceComponent: labelText
            }
            Loader {
                anchors.verticalCenter: parent.verticalCenter
                active: root.text !== "" && !root.label?.text
                visible: active
                sourceComponent: fixedText
            }
        }
    }

    Component {
        id: labelText
        Label {
            id: words
            text: root.worded(root.label, font.pixelSize)
            textFormat: Text.StyledText
            color: root.label.colour.valid ? root.label.colour : root.ink
            font { family: Theme.titleFont; pixelSize: root.textSize * Theme.tall; letterSpacing: 1.5 }
            ControlLink { control: root.label; item: words }
        }
    }
    Component {
        id: fixedText
        Label {
            text: root.text
            color: root.ink
            font { family: Theme.titleFont; pixelSize: root.textSize * Theme.tall; letterSpacing: 1.5 }
        }
    }

    TapArea {
        id: area
        anchors.fill: parent
        enabled: root.control.interactable
        onClicked: root.control.Press()
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
