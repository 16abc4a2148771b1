import QtQuick
import Trovenna.controls
import Trovenna.view

// What all fields share in which the player types. `title` stands over them, and `hint` in them while they are empty.
Item {
    id: root

    required property QtObject control
    required property Item editor  // the TextInput or TextEdit that holds the text
    property string title
    property string hint

    // For the screen, which moves from field to field.
    readonly property bool takesText: !editor.readOnly
    readonly property bool typing: editor.activeFocus
    readonly property bool isEmpty: control.text === ""
    function beginTyping() { editor.forceActiveFocus() }
    function stopTyping() { screenOf(root).stopTyping() }
    function screenOf(item) { return item.moveOn ? item : screenOf(item.parent) }

    // The word that the keyboard still composes counts already. What the rules make of the text is shown when it is done.
    readonly property bool isComposing: editor.preeditText !== ""
    property bool isTelling: false
    readonly property bool mayShowText: !isComposing && !isTelling
    function tell() {
        const at = editor.cursorPosition
        control.Type(editor.text.slice(0, at) + editor.preeditText + editor.text.slice(at), isComposing)
    }
    function tellComposed() {
        isTelling = true
        tell()
        isTelling = false
    }

    opacity: control.interactable ? 1 : 0.6  // what a locked field holds is still read

    Label {
        visible: root.title !== ""
        text: root.title
    }
    Connections {
        target: root.control
        function onKeysGivenUp() { if (root.typing) root.stopTyping() }
    }

    transform: link.shift
    ControlLink { id: link; control: root.control; item: root }
}
