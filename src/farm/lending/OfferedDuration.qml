import QtQuick
import Trovenna.controls
import Trovenna.kit

// A duration that a renter may pick: `delegate: OfferedDuration { controls: cell }`. Its children stand at its right.
Surface {
    id: root

    required property var controls
    default property alias items: last.data
    readonly property bool crowded: days.x + days.implicitWidth + last.width + Theme.gap > width  // then in two lines

    implicitWidth: 364
    implicitHeight: Theme.touch
    selected: controls.tgDuration.on

    data: [
        GameToggle {
            anchors { fill: parent; leftMargin: 16 }
            control: root.controls.tgDuration
            kind: "radio"
        },
        GameText {
            id: days
            x: 84
            y: root.crowded ? 6 : 0
            height: root.crowded ? root.height / 2 - 6 : root.height
            control: root.controls.txtDuration
            baseSize: Theme.rowSize
        },
        Row {
            id: last
            anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter; verticalCenterOffset: root.crowded ? 20 : 0 }
            spacing: 6
        }
    ]
}
