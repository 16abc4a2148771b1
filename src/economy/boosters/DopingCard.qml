import QtQuick
import Trovenna.controls
import Trovenna.kit

// A DopingElement: `delegate: DopingCard { controls: cell }`.
Item {
    id: root

    required property var controls

    ItemCardView { anchors.fill: parent; control: root.controls.card }
    Surface {
        anchors.fill: parent
        visible: button.shown
        button: root.controls.btnAddMore

        Notice { anchors.centerIn: parent; icon: "ui/plus"; text: "Get more" }
    }
}
