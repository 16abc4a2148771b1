import QtQuick
import Trovenna.controls
import Trovenna.kit

// Opens the search of a RaceBrowser, and shows what it is searched for.
Surface {
    id: root

    required property QtObject races
    readonly property QtObject searched: races.parts.txtSearch

    width: 380
    height: Theme.touch
    button: races.parts.btnSearch
    selected: searched.text !== ""

    Icon { id: glass; x: Theme.gap; anchors.verticalCenter: parent.verticalCenter; name: "ui/search" }
    GameText {
        id: name
        anchors { left: glass.right; right: parent.right; margins: Theme.gap * 2 / 3; verticalCenter: parent.verticalCenter }
        control: root.searched
        baseSize: Theme.rowSize
    }
    Label { x: name.x; height: parent.height; visible: !root.selected; text: "Race name"; font.pixelSize: Theme.rowSize }
}
