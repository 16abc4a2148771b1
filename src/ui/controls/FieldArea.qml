import QtQuick
import Trovenna.controls
import Trovenna.view

// All of a field takes its taps: the rim, the icon, whatever stands beside the text. One sets the caret, two mark a word,
// three the whole text, and the mouse marks what it is dragged along.
//
// An amount is only marked as a whole, so that what is typed replaces it: by the first tap, also after a keyboard has
// gone, and by each that follows another within a second, unless something was typed between them.
MarkingArea {
    id: root

    required property Item field  // a GameInput
    readonly property Item editor: field.editor
    readonly property bool isLocked: field.tick !== null && !field.tick.on

    property bool isNew: true  // nothing was tapped or typed here since the keys came, or since a keyboard has gone
    property int taps: 0  // in a row
    property real lastTap: 0
    property real lastPlace: 0
    readonly property real longestPause: field.isNumber ? 1 : Qt.styleHints.mouseDoubleClickInterval / 1000

    function noticeTyping() {
        isNew = false
        taps = 0
    }
    function takeKeys() {
        Qt.inputMethod.commit()  // the word that is still composed
        editor.forceActiveFocus()
        Qt.inputMethod.show()  // it may have been closed while the keys stayed here
    }
    function positionAt(place) { return editor.positionAt(mapToItem(editor, place).x, editor.height / 2) }

    function tap(place) {
        if (isLocked) field.tick.Press()
        if (!field.takesText) return
        const isNear = field.isNumber || Math.abs(place.x - lastPlace) < Theme.gap
        const goesOn = taps > 0 && isNear && now - lastTap < longestPause
        const marksAmount = field.isNumber && (isNew || goesOn)
        takeKeys()
        taps = goesOn ? taps + 1 : 1
        lastTap = now
        lastPlace = place.x
        isNew = false

        if (marksAmount || taps > 2) return editor.selectAll()
        editor.cursorPosition = positionAt(place)
        if (taps === 2) editor.selectWord()
    }

    onClicked: place => tap(place)
    onDragged: (from, to) => {
        if (isLocked) return tap(from)
        if (!editor.activeFocus) takeKeys()
        if (field.isNumber) editor.selectAll()
        else editor.select(positionAt(from), positionAt(to))
    }

    Connections {
        target: Qt.inputMethod
        function onVisibleChanged() { if (!Qt.inputMethod.visible) root.isNew = true }
    }
}
