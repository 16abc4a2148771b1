import QtQuick
import Trovenna.controls

// The line under the durations: a warning, or else what to do while the button is locked.
Item {
    id: root

    required property QtObject warning
    required property QtObject lend
    required property QtObject borrow
    property string offer: "Tick the durations that you offer"

    height: 48

    GameText { anchors.fill: parent; control: root.warning; baseColour: Theme.danger; baseSize: Theme.smallSize; baseAlignment: Text.AlignHCenter }
    Label {
        anchors.centerIn: parent
        visible: root.warning.text === "" && !(root.lend.shown ? root.lend : root.borrow).interactable
        text: root.lend.shown ? root.offer : root.borrow.shown ? "Choose one duration" : ""
    }
}
