import QtQuick
import Trovenna.controls
import Trovenna.view

// A line that the player types. `title` stands over it; the insets leave room for what stands beside the text.
Item {
    id: root

    required property QtObject control
    property string title
    property string hint
    property int leftInset: Theme.gap
    property int rightInset: Theme.gap
    property QtObject tick: null  // a toggle that unlocks the field: pressing the locked field ticks it
    readonly property bool isNumber: control.content === 1 || control.content === 2

    // For the screen, which moves from field to field.
    readonly property bool takesText: !field.readOnly
    readonly property bool typing: field.activeFocus
    function beginTyping() {
        field.forceActiveFocus()
        field.selectAll()
    }

    implicitWidth: 640
    implicitHeight: Theme.touch + (title !== "" ? 44 : 0)
    opacity: control.interactable ? 1 : 0.6  // what a locked field holds is still read

    Label {
        visible: root.title !== ""
        text: root.title
    }
    Rectangle {
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.touch
        radius: Theme.radius
        color: Theme.night
        border { width: 3; color: field.activeFocus ? Theme.gold : Theme.line }

        Label {
            anchors { fill: field }
            visible: field.text === "" && field.preeditText === ""
            text: root.control.placeholder !== "" ? root.control.placeholder : root.hint
            color: Theme.faint
            font.pixelSize: Theme.textSize
            elide: Text.ElideRight
        }
        TextInput {
            id: field
            anchors { fill: parent; leftMargin: root.leftInset; rightMargin: root.rightInset }
            verticalAlignment: TextInput.AlignVCenter
            clip: true
            color: Theme.text
            selectionColor: Theme.gold
            selectedTextColor: Theme.goldInk
            font { family: Theme.textFont; pixelSize: Theme.textSize * fit; preferShaping: false }  // or "0x5" shows as "0×5"
            readOnly: root.control.readOnly || !root.control.interactable || !visible
            echoMode: root.control.masked ? TextInput.Password : TextInput.Normal
            inputMethodHints: root.control.content === 3 ? Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase
                : root.control.content === 2 ? Qt.ImhFormattedNumbersOnly
                : root.control.content === 1 ? Qt.ImhDigitsOnly
                : root.control.masked ? Qt.ImhSensitiveData | Qt.ImhNoPredictiveText : Qt.ImhNone
            onTextEdited: root.control.Type(text)
            onAccepted: root.control.Submit()
            onActiveFocusChanged: activeFocus ? root.control.Focus() : root.control.Leave()

            // An amount is never read in part.
            readonly property real fit: root.isNumber ? Math.min(1, (width - 4) / Math.max(1, measure.advanceWidth)) : 1
            TextMetrics { id: measure; font { family: Theme.textFont; pixelSize: Theme.textSize } text: field.text }

            function take() {
                if (text === root.control.text) return
                const wasEmptied = activeFocus && text === ""
                const before = text.slice(0, cursorPosition), behind = text.length - cursorPosition
                text = root.control.text
                if (wasEmptied) selectAll()  // what the rules fill in gives way to the next key
                else cursorPosition = text.startsWith(before) ? before.length : Math.max(0, text.length - behind)
            }
            Component.onCompleted: take()
            Connections {
                target: root.control
                function onTextChanged() { field.take() }
            }
            TapHandler {  // the first tap marks a number, so that typing replaces it
                property bool marks: false
                enabled: root.isNumber
                onPressedChanged: if (pressed) marks = !field.activeFocus
                onTapped: if (marks) field.selectAll()
            }
        }
    }

    MouseArea {
        anchors.fill: parent
        enabled: root.tick !== null && !root.tick.on
        onClicked: {
            root.tick.Press()
            if (root.tick.on) root.beginTyping()
        }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
