import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.hub

MenuWindow {
    id: root
    light: Theme.turf

    back: screen._btnBack
    title: screen._textScreenTitle
    tools: RaceSearchButton { races: root.screen.races }

    RaceBrowserView {
        anchors.fill: parent
        control: root.screen.races
        emptyText: root.title.text === "CURRENT RACE" ? "Your guild has no such race open" : "Your guild has held no such race"
        choices: GameDropDown { width: 290; control: root.screen._dropDownRegion; hint: "Region" }
    }
}
