import QtQuick
import Trovenna.controls

ScreenView {
    id: root

    GameText { objectName: "line"; width: 300; control: root.screen.words; maximumLineCount: 1 }
}
