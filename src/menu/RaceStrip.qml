import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

// A NextRaceStrip.
WidgetView {
    id: root

    GameButton { id: back; height: parent.height; width: 88; control: root.parts.m_btnPre; icon: "qrc:/assets/icons/ui/arrow_left.png"; kind: "other" }
    GameButton {
        id: on
        anchors.right: parent.right
        height: parent.height
        width: 88
        control: root.parts.m_btnNex
        icon: "qrc:/assets/icons/ui/arrow_right.png"
        kind: "other"
    }
    Surface { anchors.fill: list; visible: root.parts.races.count === 0; opacity: 0.7 }
    GameList {
        id: list
        anchors { left: back.right; right: on.left; leftMargin: Theme.gap * 2 / 3; rightMargin: Theme.gap * 2 / 3 }
        height: parent.height
        control: root.parts.races
        emptyText: "The next races appear here once their entries have closed"
        delegate: RaceStatusCard { race: cell }
    }
}
