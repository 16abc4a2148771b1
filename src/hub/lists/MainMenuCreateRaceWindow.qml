import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

MenuWindow {
    id: root

    back: screen.btnBack
    confirm: form.confirm
    fixedTitle: "CREATE RACE"
    tabs: Tabs { control: root.screen.tabs }
    tools: [
        RaceSearchButton { races: root.screen.races },
        GameButton { control: root.screen.btnNewRace; text: "New race" }
    ]

    RaceBrowserView {
        anchors.fill: parent
        control: root.screen.races
        emptyText: root.screen.tabs.value === 0 ? "No such race is open. Create your own!" : "No races found"
        choices: GameDropDown { width: 290; control: root.screen.region; hint: "Region" }
    }
    CreateYourRaceView { id: form; parent: root; control: root.screen.form }
}
