import QtQuick
import Trovenna.controls
import Trovenna.kit

// A duration that a renter may pick: `delegate: OfferedDuration { controls: cell }`. Its children stand at its right.
Surface {
    id: root

    required property var controls
    default property alias items: last.data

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
            x: 84
            height: root.height
            control: root.controls.txtDuration
            baseSize: Theme.rowSize
        },
        Row {
            id: last
            anchors { right: parent.right; rightMargin: 16; verticalCenter: parent.verticalCenter }
            spacing: 6
        }
    ]
}
