#include "hub/detail/WaysBack.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "hub/detail/RaceStatus.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "routes/GuildRoutes.h"

namespace Trovenna {
namespace {

void ToCreatedRaces(bool isOpen, bool keepFilters) {
    MainMenuCreateRaceWindowProperties list;
    list.TabWillBeOpenned = isOpen ? CreateRaceTab::CurrentRace : CreateRaceTab::RaceHistory;
    list.IsKeepFilters = keepFilters;
    Show<OnShowMainMenuCreateRaceWindowSignal>(list);
}

void ToGuildRaces(bool isOpen, bool keepFilters) {
    GuildListRaceWindowProperties list;
    list.RaceStatus = isOpen ? RaceStatus::OPEN : RaceStatus::CLOSE;
    list.IsKeepFilters = keepFilters;
    Show<OnShowGuildListRaceWindowSignal>(list);
}

/// The list's window has gone with the scene, and only the shared query tells what it showed.
void ToListAfterRace(Reading& reading) {
    GameApp& app = *GameApp::Instance();
    if (app.TitleStatus == GameConstant::YOUR_RACE) app.Param["myHorse"] = true;
    if (!app.RACESTATUS.isEmpty()) app.Param["status"] = app.RACESTATUS;
    app.Param["sort"] = app.RACESTATUS == RaceStatus::RESULT ? "endAt-desc" : "your_race_status-asc";
    WaysBack::GoBackOpenRace(reading);
}

}  // namespace

void WaysBack::ToOpener(const MainMenuRaceDetailProperties& opener, Reading& reading) {
    GameApp::Instance()->RacePassword.clear();
    if (opener.OnBack) return opener.OnBack();

    const bool isOpen = opener.RaceData->status == RaceStatus::OPEN;
    if (opener.FromMain)
        ReturnHomeAndRefresh();
    else if (opener.FromUserCreateRaceWindow)
        ToCreatedRaces(isOpen, !opener.FromGamelay);
    else if (opener.FromGuildCreateRaceWindow)
        ToGuildRaces(isOpen, !opener.FromGamelay);
    else if (opener.RaceData->special_race)
        CloseMenuWindow(ScreenIds::MainMenuRaceDetailWindow);
    else if (opener.FromGamelay)
        ToListAfterRace(reading);
    else
        Show<OnShowMainMenuRaceListWindow>({std::nullopt, true});
    GameApp::Instance()->LoadUserResource(false);
}

void WaysBack::GoBackOpenRace(Reading& reading) {
    const auto show = [&reading](const RaceListData& page) {
        if (!page.records.isEmpty() || page.page <= 1)
            return Show<OnShowMainMenuRaceListWindow>({page, false});
        GameApp::Instance()->Param["page"] = 1;  // the list has shrunk meanwhile
        GoBackOpenRace(reading);
    };
    MainMenuApiHelper::GetRaceList(GameApp::Instance()->Param,
                                   reading.Into<RaceListResponse>(Reading::Covered, show));
}

}  // namespace Trovenna
