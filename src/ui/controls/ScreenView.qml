import QtQuick
import Trovenna.controls
import Trovenna.view

// The root of every screen's looks: as large as what holds it, moved and faded as its object is.
// It is also the form that its fields belong to: Tab moves between them. Return goes on to the next one that is empty,
// and presses `confirm` from the last.
Item {
    id: root

    required property var screen  // the controls by name
    required property QtObject placement
    property QtObject confirm: null  // a button control
    property bool takesKeys: confirm !== null  // while it is in sight, and then gives them back
    readonly property real sideMargin: Theme.sideMargin(width)  // keeps what stands at the edges clear of a notch
    property bool keepsKeys: false  // a screen that comes meanwhile gets them afterwards

    anchors.fill: parent
    scale: placement.scale
    rotation: placement.rotation
    opacity: placement.alpha
    enabled: placement.touchable
    transform: Translate {
        x: root.placement.x
        y: root.placement.y
    }

    readonly property bool wantsKeys: takesKeys && visible
    property Item formerFocus: null
    onWantsKeysChanged: wantsKeys ? Qt.callLater(takeKeys) : giveKeysBack()

    // While the player is in another app nobody has the keys: what goes meanwhile gives them back when he returns.
    readonly property bool isAway: Window.activeFocusItem === null
    property bool owesKeys: false
    onIsAwayChanged: if (owesKeys && !wantsKeys) Qt.callLater(giveKeysBack)

    function takeKeys() {
        if (!wantsKeys || holds(Window.activeFocusItem)) return
        const keeper = keeperOf(Window.activeFocusItem)
        if (keeper) return keeper.formerFocus = root
        formerFocus = Window.activeFocusItem
        forceActiveFocus()
    }
    function giveKeysBack() {
        owesKeys = isAway
        if (isAway) return
        if (holds(Window.activeFocusItem)) {
            Window.activeFocusItem.focus = false  // or what is asked for the keys may hand them back to it
            if (formerFocus?.visible) formerFocus.forceActiveFocus()
        } else {
            const holder = screenOf(Window.activeFocusItem)
            if (holder && holds(holder.formerFocus)) holder.formerFocus = formerFocus  // or they'd come back to what has gone
        }
        formerFocus = null
    }
    function screenOf(item) {
        return item === null || item.moveOn ? item : screenOf(item.parent)
    }
    function holds(item) {
        return item !== null && (item === root || holds(item.parent))
    }
    function keeperOf(item) {
        return item === null || (item.keepsKeys && item.wantsKeys) ? item : keeperOf(item.parent)
    }
    function fieldsIn(item) {
        if (!item.visible) return []
        if (item.takesText !== undefined) return item.takesText ? [item] : []
        return Array.from(item.children).reduce((fields, child) => fields.concat(fieldsIn(child)), [])
    }
    function moveOn(step) {
        const fields = fieldsIn(root)
        const at = fields.findIndex(field => field.typing)
        fields[at < 0 ? 0 : (at + step + fields.length) % fields.length]?.beginTyping()
    }
    function stopTyping() { forceActiveFocus() }
    function emptyFieldBehind(field) {
        const fields = fieldsIn(root)
        return fields.slice(fields.indexOf(field) + 1).find(other => other.isEmpty)
    }
    function returnKey(field) {
        if (field.control.Searches()) return Qt.EnterKeySearch
        return confirm === null ? Qt.EnterKeyDone : emptyFieldBehind(field) ? Qt.EnterKeyNext : Qt.EnterKeyGo
    }
    function submit() {
        const field = fieldsIn(root).find(field => field.typing)
        const next = field && confirm ? emptyFieldBehind(field) : undefined
        if (next) return next.beginTyping()
        if (field) stopTyping()  // or the keyboard would cover what comes of it
        confirm?.Press()
    }

    Keys.onPressed: event => {
        if (!visible) return
        if (event.key === Qt.Key_Tab || event.key === Qt.Key_Backtab) {
            moveOn(event.key === Qt.Key_Tab ? 1 : -1)
            event.accepted = true
        } else if (event.key === Qt.Key_Return || event.key === Qt.Key_Enter) {
            if (!event.isAutoRepeat) submit()
            event.accepted = takesKeys
        }
    }

    Shield {
        anchors.fill: parent
        enabled: root.placement.blocking
    }
}
