import QtQuick
import Trovenna.controls
import Trovenna.view

// A line that the player types. The insets leave room for what stands beside the text.
TextEntry {
    id: root

    property int leftInset: Theme.gap
    property int rightInset: Theme.gap
    property QtObject tick: null  // a toggle that unlocks the field: pressing the locked field ticks it
    readonly property bool isNumber: control.content === 1 || control.content === 2

    function beginTyping() {
        field.forceActiveFocus()
        field.selectAll()
        Qt.inputMethod.show()  // it may have been closed while the keys stayed here
    }

    editor: field
    implicitWidth: 640
    implicitHeight: Theme.touch + (title !== "" ? 44 : 0)

    Rectangle {
        anchors.bottom: parent.bottom
        width: parent.width
        height: Theme.touch
        radius: Theme.radius
        color: Theme.night
        border { width: 3; color: field.activeFocus ? Theme.gold : Theme.line }

        Label {
            anchors { fill: field }
            visible: field.text === "" && !root.isComposing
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
            // Theme.textFont shows "0x5" as "0×5" where it may shape letters, which other scripts than Latin need.
            readonly property bool needsShaping: /[^\u0000-\u02FF]/.test(displayText)
            font.family: needsShaping && /\dx\d/.test(displayText) ? "Noto Sans" : Theme.textFont
            font.pixelSize: Theme.textSize * fit
            font.preferShaping: needsShaping
            readOnly: root.control.readOnly || !root.control.interactable || !visible
            echoMode: root.control.masked ? TextInput.Password : TextInput.Normal
            inputMethodHints: [
                Qt.ImhNone,
                Qt.ImhDigitsOnly,
                Qt.ImhFormattedNumbersOnly,
                Qt.ImhEmailCharactersOnly | Qt.ImhNoAutoUppercase,
                Qt.ImhSensitiveData | Qt.ImhNoAutoUppercase | Qt.ImhNoPredictiveText  // also while it is shown
            ][root.control.content]
            onTextEdited: {
                area.noticeTyping()
                root.tell()
            }
            onPreeditTextChanged: {
                if (root.isComposing) area.noticeTyping()
                root.tellComposed()
            }
            onAccepted: root.control.Submit()
            onActiveFocusChanged: {
                area.isNew = true
                if (activeFocus) {
                    EnterKey.type = root.screenOf(root).returnKey(root)
                    root.control.Focus()
                } else {
                    root.control.Leave()
                }
            }

            // An amount is never read in part.
            readonly property real fit: root.isNumber ? Math.min(1, (width - 4) / Math.max(1, measure.advanceWidth)) : 1
            TextMetrics { id: measure; font { family: Theme.textFont; pixelSize: Theme.textSize } text: field.text }

            function take() {
                if (!root.mayShowText || text === root.control.text) return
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
        }
    }

    FieldArea { id: area; anchors.fill: parent; field: root }
}
