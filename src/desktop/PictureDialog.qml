import QtQml
import QtQuick.Dialogs

FileDialog {
    required property QtObject asker

    title: "Choose a picture"
    nameFilters: ["Pictures (*.png *.jpg *.jpeg)"]
    onAccepted: asker.Choose(selectedFile)
    onRejected: asker.Choose("")
}
