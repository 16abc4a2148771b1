import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

MenuWindow {
    id: root

    back: screen.btnBack
    title: screen.txtTitle
    tools: [
        RaceSearchButton { races: root.screen.races },
        GameButton {
            control: root.screen.btnFilter
            icon: "qrc:/assets/icons/ui/filter.png"
            kind: "other"
            Mark { anchors { right: parent.right; top: parent.top; margins: -8 } control: root.screen.filtered; name: "status/online"; size: 44 }
        }
    ]

    RaceBrowserView {
        anchors.fill: parent
        control: root.screen.races
        emptyText: root.screen.status.shown ? "None of your horses runs in such a race.\nEnter one under OPEN RACES." : "No races found"
        choices: GameDropDown { width: 340; control: root.screen.status }
    }
    RaceFilterPanelView { parent: root; control: root.screen.filter }
}
