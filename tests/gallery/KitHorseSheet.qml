import QtQuick
import Trovenna.controls
import Trovenna.kit

MenuWindow {
    id: root

    back: screen.btnBack
    fixedTitle: "A horse"

    HorseSheetView { width: parent.width; anchors { top: parent.top; bottom: strip.top; bottomMargin: Theme.gap } control: root.screen.sheet }
    GameList {
        id: strip
        anchors.bottom: parent.bottom
        width: parent.width
        height: 200
        control: root.screen.strip
        delegate: HorsePick { controls: cell }
    }
}
