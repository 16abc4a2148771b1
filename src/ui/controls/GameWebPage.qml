import QtQuick
import Trovenna.controls
import Trovenna.view

// A WebPage. Hidden, it only turns clear and takes no touches: a browser slows down a page that isn't visible.
Item {
    id: root

    required property QtObject control
    readonly property int turn: control.turn

    opacity: control.shown ? 1 : 0
    enabled: control.shown

    function change() {
        const looks = control.StartBrowser()
        browser.source = ""
        if (looks !== "") browser.setSource(looks, { "page": control, "turn": turn })
    }

    // Never inside a call of the page itself. And the first one takes a moment, by when its window has come to rest.
    onTurnChanged: soon.restart()
    Timer { id: soon; interval: root.turn === 0 ? 1 : Theme.calm; running: true; onTriggered: root.change() }

    Loader {
        id: browser
        anchors.fill: parent
        onStatusChanged: if (status === Loader.Error) root.control.TellFailed()
    }
    ControlLink { control: root.control }
}
