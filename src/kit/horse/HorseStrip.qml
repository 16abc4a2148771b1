import QtQuick
import Trovenna.controls
import Trovenna.kit

// The row of horses to pick from at the foot of a window, between its two arrows.
Item {
    id: root

    required property var lists  // of SubAvatars; the rules show one at a time
    required property QtObject previous
    required property QtObject next

    anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
    height: 176

    GameButton { anchors.verticalCenter: parent.verticalCenter; control: root.previous; icon: "qrc:/assets/icons/ui/arrow_left.png"; kind: "other" }
    Repeater {
        model: root.lists

        PagedListView {
            required property QtObject modelData

            anchors { fill: parent; leftMargin: Theme.touch + Theme.gap / 2; rightMargin: Theme.touch + Theme.gap / 2 }
            control: modelData
            emptyText: ""
            emptyIcon: ""
            delegate: HorsePick { controls: cell }
        }
    }
    GameButton {
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        control: root.next
        icon: "qrc:/assets/icons/ui/arrow_right.png"
        kind: "other"
    }
}
