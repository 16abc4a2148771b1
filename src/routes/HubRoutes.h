#pragma once

#include <optional>

#include "api/records/RaceRecords.h"
#include "engine/data/ParameterTable.h"
#include "engine/objects/Callback.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

/// For "MainMenuRaceDetailWindow", in the main menu and over the race.
struct MainMenuRaceDetailProperties : WindowProperties {
    MainMenuRaceDetailProperties() = default;
    MainMenuRaceDetailProperties(const RaceDetailData& race, bool fromMain, bool reload)
        : RaceData(std::make_shared<RaceDetailData>(race)), Reload(reload), FromMain(fromMain) {}

    QString Title = "RACE DETAIL";
    std::shared_ptr<RaceDetailData> RaceData;
    bool Reload = false;  ///< off: the window keeps what it shows

    // Back leads to the window below, unless one of these says otherwise.
    bool FromMain = false;     ///< opened from the home panel's strip
    Callback<> OnBack;         ///< in place of any other way
    bool FromGamelay = false;  ///< opened inside the race, or on the way back from it: no list is open yet
};
struct OnShowMainMenuRaceDetailWindow : ShowSignal<MainMenuRaceDetailProperties> {};

/// Has that window go its way back, if it is shown.
struct OnCloseMainMenuRaceDetailWindow : Signal<> {};

/// For "MainMenuRaceListWindow", which lists what GameApp's shared query says.
struct MainMenuRaceListWindowProperties : WindowProperties {
    MainMenuRaceListWindowProperties(std::optional<RaceListData> raceList = {})
        : RaceList(std::move(raceList)) {}

    std::optional<RaceListData> RaceList;  ///< the answer to it, where it has been asked already
};
struct OnShowMainMenuRaceListWindow : ShowSignal<MainMenuRaceListWindowProperties> {};

enum class CreateRaceTab { CurrentRace, RaceHistory };

/// For "MainMenuCreateRaceWindow", the races that players have made.
struct MainMenuCreateRaceWindowProperties : WindowProperties {
    std::optional<RaceListData> RaceList;
    CreateRaceTab TabWillBeOpenned = CreateRaceTab::CurrentRace;
    ParameterTable Left;  ///< the query of a list that is opened again as the player left it
};
struct OnShowMainMenuCreateRaceWindowSignal : ShowSignal<MainMenuCreateRaceWindowProperties> {};

struct MainLeaderboardProperties : WindowProperties {};
struct OnShowMainLeaderboardWindow : ShowSignal<MainLeaderboardProperties> {};

struct ListHorseNewRecordWindowProperties : WindowProperties {};
struct OnShowListHorseNewRecordWindowSignal : ShowSignal<ListHorseNewRecordWindowProperties> {};

/// What the server has against the text in the input popup that is open.
struct WarningInputSignal : Signal<QString> {};

}  // namespace Trovenna
