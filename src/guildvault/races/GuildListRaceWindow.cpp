/*
 * Lists the guild's races, open or past, and remembers how the list was left. The state that
 * matters is the query in races: OnPropertiesSet starts it afresh or takes it from Left, and
 * WayBack stores it in Left for the next opening.
 */
#include "guildvault/races/GuildListRaceWindow.h"

#include "api/GuildApiHelper.h"
#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "hub/lists/SearchRacePopup.h"
#include "kit/Navigation.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

void GuildListRaceWindow::AddListeners() {
    _btnBack.clicked.AddListener(this, OnGoBack);
    races.SearchOn(Signals::Get<OnSearchRaceCreatedByUserViaRaceName>());
    races.FilterByRegion(_dropDownRegion, 0);
}

void GuildListRaceWindow::OnPropertiesSet() {
    FadeAnimation::Instance()->WaitingFadeOut();
    // After going back, the browser still has its query, so only the races are loaded again.
    if (IsBack()) return races.Reload();

    _textScreenTitle.SetText(Properties().RaceStatus == RaceStatus::OPEN ? "CURRENT RACE" : "RACE HISTORY");
    const ParameterTable& left = Properties().Left;
    _dropDownRegion.Show(left);
    // With nothing left from before, the list starts at page 1, with ten races of the requested
    // status.
    races.Reset(left.IsEmpty()
                    ? ParameterTable{{"limit", 10}, {"page", 1}, {"status", Properties().RaceStatus}}
                    : left);
    races.Reload();
}

// The function holds its own copy of the properties and the query, so later changes in this window
// don't affect it.
std::function<void()> GuildListRaceWindow::WayBack() const {
    GuildListRaceWindowProperties list = Properties();
    list.Left = races.query;
    return [list] { Trovenna::Show<OnShowGuildListRaceWindowSignal>(list); };
}

void GuildListRaceWindow::GetRaceList(const ParameterTable& query,
                                      const CallbackFor<RaceListResponse>& answer) {
    GuildApiHelper::GetListGuildRaces(GameApp::Instance()->UserInfomation.guild_id, query, answer);
}

void GuildListRaceWindow::OnGoBack() {
    Signals::Get<OnCloseAllMenuWindow>().Dispatch();
    OpenMenuWindow(ScreenIds::GuildWindow,
                   std::make_shared<GuildProperties>(GameApp::Instance()->UserInfomation.guild_id));
}

}  // namespace Trovenna
