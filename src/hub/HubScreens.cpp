/*
 * Builds the table of hub screens, linking each id to its controller class and QML file, and joins
 * the race detail screens to it.
 */
#include "hub/HubScreens.h"

#include "hub/detail/RaceDetailScreens.h"
#include "hub/lists/MainMenuCreateRaceWindow.h"
#include "hub/lists/MainMenuRaceListWindow.h"
#include "hub/lists/SearchRacePopup.h"
#include "hub/ranking/ListHorseNewRecordWindow.h"
#include "hub/ranking/MainMenuLeaderboardWindow.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

Screens HubScreens() {
    using namespace Templates;
    Screens screens;
    // Search is the one popup listed here; the race list, race creation, leaderboard and record
    // windows are menu screens.
    screens.popups = {Popup<SearchRacePopup>(ScreenIds::SearchRacePopup, "hub/lists/SearchRacePopup.qml")};
    screens.menuScreens = {
        Window<MainMenuRaceListWindow>(ScreenIds::MainMenuRaceListWindow,
                                       "hub/lists/MainMenuRaceListWindow.qml"),
        Window<MainMenuCreateRaceWindow>(ScreenIds::MainMenuCreateRaceWindow,
                                         "hub/lists/MainMenuCreateRaceWindow.qml"),
        Window<MainMenuLeaderboardWindow>(ScreenIds::MainMenuLeaderboardWindow,
                                          "hub/ranking/MainMenuLeaderboardWindow.qml"),
        Window<ListHorseNewRecordWindow>(ScreenIds::ListHorseNewRecordWindow,
                                         "hub/ranking/ListHorseNewRecordWindow.qml"),
    };
    // The detail screens keep a table of their own, so a new one belongs in RaceDetailScreens and
    // reaches the caller through this sum.
    return screens += RaceDetailScreens();
}

}  // namespace Trovenna
