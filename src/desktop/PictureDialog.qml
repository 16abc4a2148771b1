import QtQuick
import QtQuick.Dialogs
import Trovenna.controls
import Trovenna.view

FileDialog {
    id: root

    required property QtObject asker
    required property Item screen
    // What Qt draws lets the click that closes it through to the game.
    readonly property Item shield: Shield { parent: root.screen; anchors.fill: parent; z: 1e12; visible: false }

    title: "Choose a picture"
    nameFilters: ["Pictures (*.png *.jpg *.jpeg)"]
    // Where the desktop has no dialog, Qt draws one in the window's colours: by default white on pale blue.
    onParentWindowChanged: if (parentWindow) {
        parentWindow.palette.highlight = Theme.gold
        parentWindow.palette.highlightedText = Theme.goldInk
    }
    onVisibleChanged: Qt.callLater(() => shield.visible = visible)
    onAccepted: asker.Choose(selectedFile)
    onRejected: asker.Choose("")
}
