import QtQml
import QtQuick.Dialogs
import Trovenna.controls

FileDialog {
    required property QtObject asker

    title: "Choose a picture"
    nameFilters: ["Pictures (*.png *.jpg *.jpeg)"]
    // Where the desktop has no dialog, Qt draws one in the window's colours: by default white on pale blue.
    onParentWindowChanged: if (parentWindow) {
        parentWindow.palette.highlight = Theme.gold
        parentWindow.palette.highlightedText = Theme.goldInk
    }
    onAccepted: asker.Choose(selectedFile)
    onRejected: asker.Choose("")
}
