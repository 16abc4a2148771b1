/*
 * Chooses where a player lands on leaving a race, and reopens the race list from the query in
 * GameApp. FromRace picks the way by the properties that the window was opened with, while
 * ToListUnder finds the list beneath a window and hands out a function to be called later.
 */
#include "hub/detail/WaysBack.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "hub/lists/RaceListWindow.h"
#include "kit/Navigation.h"

namespace Trovenna {
namespace {

/// They came by no list: this one shows the races of the same kind.
void ToListAfterRace(Reading& reading) {
    // An empty RACESTATUS leaves the status in Param as it is.
    GameApp& app = *GameApp::Instance();
    if (!app.RACESTATUS.isEmpty()) app.Param["status"] = app.RACESTATUS;
    app.Param["sort"] = app.RACESTATUS == RaceStatus::RESULT ? "endAt-desc" : "your_race_status-asc";
    WaysBack::GoBackOpenRace(reading);
}

}  // namespace

void WaysBack::FromRace(const MainMenuRaceDetailWindow& window, Reading& reading) {
    const MainMenuRaceDetailProperties& opener = window.Properties();
    GameApp::Instance()->RacePassword.clear();
    // A given OnBack replaces the whole way back, including the LoadUserResource at the end; the
    // password is cleared before it in either case.
    if (opener.OnBack) return opener.OnBack();

    if (opener.FromMain)
        ReturnHomeAndRefresh();
    else if (window.WindowUnder())
        CloseMenuWindow(ScreenIds::MainMenuRaceDetailWindow);
    else if (opener.FromGamelay)
        ToListAfterRace(reading);
    else
        Show<OnShowMainMenuRaceListWindow>();
    GameApp::Instance()->LoadUserResource(false);
}

void WaysBack::GoBackOpenRace(Reading& reading) {
    const auto show = [&reading](const RaceListData& page) {
        // An empty page is accepted only when it is the first. If page 3 comes back without rows,
        // page 1 is asked for instead, and its answer is shown even when empty, which ends the
        // repetition.
        if (!page.records.isEmpty() || page.page <= 1) return Show<OnShowMainMenuRaceListWindow>({page});
        GameApp::Instance()->Param["page"] = 1;  // the list has shrunk meanwhile
        GoBackOpenRace(reading);
    };
    MainMenuApiHelper::GetRaceList(GameApp::Instance()->Param, reading.Into(Reading::Covered, show));
}

std::function<void()> WaysBack::ToListUnder(const IWindowController& window) {
    // Goes down from the window directly beneath, so the topmost list wins.
    for (const IWindowController* under = window.WindowUnder(); under; under = under->WindowUnder())
        if (const auto* list = dynamic_cast<const RaceListWindow*>(under)) return list->WayBack();
    return GameApp::Instance()->BackToRaceList;  // the race's own window lies over the race
}

}  // namespace Trovenna
