import QtQuick
import Trovenna.controls
import Trovenna.kit

// A SubAvatar, the cell of a horse strip: `delegate: HorsePick { controls: cell }`.
Item {
    id: root

    required property var controls
    readonly property bool selected: controls.m_objSelected.shown

    Portrait {
        anchors.centerIn: parent
        width: Math.min(root.width, root.height) - 12
        control: root.controls.m_imageSubAva
        frame: root.selected ? Theme.gold : root.controls.m_objBorrowed.shown ? Theme.sky : Theme.line

        Rectangle { anchors.fill: parent; color: Theme.night; opacity: root.selected || tap.pressed ? 0 : 0.3 }
        Row {
            anchors { left: parent.left; bottom: parent.bottom; margins: 6 }
            Mark { control: root.controls.m_objBorrowed; name: "status/RENTING"; size: 40 }
            Mark { control: root.controls.m_objDopingIcon; name: "status/doping"; size: 40 }
            Mark { control: root.controls.m_objArmorIcon; name: "item/ARMOR"; size: 40 }
        }
        Loader {
            anchors { right: parent.right; top: parent.top; rightMargin: 6; topMargin: -16 }
            active: root.controls.m_checkBox.shown
            sourceComponent: GameToggle { control: root.controls.m_checkBox }
        }
    }
    Tap { id: tap; control: root.controls.m_buttonSelect }
}
