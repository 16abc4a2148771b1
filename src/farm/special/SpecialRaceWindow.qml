import QtQuick
import Trovenna.controls
import Trovenna.kit
import Trovenna.farm

MenuWindow {
    id: root
    light: Theme.violet

    readonly property var content: screen.content.parts

    component Tab: GameToggle { kind: "tab"; text: control.parts.label.text; implicitWidth: 160 }

    back: screen.btnBack
    fixedTitle: "SPECIAL RACE"
    tabs: Row {
        visible: root.screen.content.shown
        Tab { control: root.content.tabStatus }
        Tab { control: root.content.tabFarm }
        Tab { control: root.content.tabRace }
        Tab { control: root.content.tabEvent }
    }
    tools: WidgetView {
        id: filters

        control: root.content.filters
        width: filterRow.width
        height: Theme.touch

        Row {
            id: filterRow

            spacing: Theme.gap * 2 / 3

            GameToggle { control: filters.parts.myHorse; kind: "switch"; text: "My horses"; width: implicitWidth + Theme.gap }
            GameInput { control: filters.parts.inputSearch; width: 340; hint: root.content.farm.shown ? "Horse name" : "Race name" }
            GameButton { control: filters.parts.btnSearch; icon: "qrc:/assets/icons/ui/search.png"; kind: "other" }
        }
    }

    // Each view keeps the left of its first line free for the segments.
    WidgetView {
        anchors.fill: parent
        control: root.screen.content

        SpecialRaceTimeline { anchors { fill: parent; topMargin: Theme.touch + Theme.gap } control: root.content.status }
        SpecialRaceFarm { anchors.fill: parent; control: root.content.farm }
        SpecialRaceRaces { anchors.fill: parent; control: root.content.race }
        SpecialRaceEvents { anchors.fill: parent; control: root.content.events }
        WidgetView {
            id: info

            anchors.fill: parent
            control: root.content.info

            SpecialRacePoster {
                control: info.parts.objNoEvent
                headline: "NO EVENT"
                hint: "No special race is being held right now. Past events stand under History."
            }
            SpecialRacePoster { control: info.parts.objOpenIn; headline: "OPENING SOON" }
            SpecialRacePoster { control: info.parts.txtEventOpenIn; counts: true; hint: "The farm takes horses as soon as the event starts." }
        }
        Segments { control: root.content.modes; width: 460 }
        SpecialRaceLoading { control: root.content.objLoading }
        LoadFailure { retry: root.content.btnRetry; text: "The event could not be loaded" }
    }
}
