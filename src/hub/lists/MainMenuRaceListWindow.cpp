#include "hub/lists/MainMenuRaceListWindow.h"

#include "api/MainMenuApiHelper.h"
#include "core/GameApp.h"
#include "hub/lists/SearchRacePopup.h"
#include "kit/race/RaceRow.h"

namespace Trovenna {

namespace {

struct StatusChoice {
    const char* label;
    const char* status;
    bool freeRace;
};

constexpr StatusChoice StatusChoices[] = {
    {"All races", "", false},    {"Open", "OPEN", false}, {"Scheduling", "SCHEDULING", false},
    {"Result", "RESULT", false}, {"Free", "", true},
};

}  // namespace

void MainMenuRaceListWindow::AddListeners() {
    btnBack.clicked.AddListener(this, RaceBrowser::GoBackMenu);
    btnFilter.clicked.AddListener(this, &MainMenuRaceListWindow::OnShowOrHideRaceFilterPanel);
    races.SearchOn(Signals::Get<OnSearchRaceByName>());

    for (const StatusChoice& choice : StatusChoices) status.AddOption({choice.label, {}});
    status.changed.AddListener(this, [this](int entry) {
        ChooseStatus(entry);
        races.GoTo(0);
    });
    races.classChosen.AddListener(this, [this] {
        if (status.Value() != 0) ChooseStatus(0);
    });
}

/// The race's window builds on the shared query when it leads back here after a race.
void MainMenuRaceListWindow::Send(const ParameterTable& query, const RequestCallback& answer) {
    GameApp::Instance()->Param = query;
    MainMenuApiHelper::GetRaceList(query, answer);
}

void MainMenuRaceListWindow::OnPropertiesSet() {
    const bool isFresh = Properties().RaceList && !Properties().IsKeepFilters;
    if (isFresh || races.query.IsEmpty()) BeginAnew();
    if (isFresh) races.Show(*Properties().RaceList, RaceRow::FromPage);
    Properties().IsKeepFilters = true;  // for when a window that covers it closes
    races.Reload();
}

void MainMenuRaceListWindow::BeginAnew() {
    const GameApp& app = *GameApp::Instance();
    const bool isPlayers = app.RACESTATUS.isEmpty();
    txtTitle.SetText(app.TitleStatus);
    status.SetShown(isPlayers);
    status.SetValueSilently(0);
    races.freeRace.SetShown(!isPlayers);
    filter.ResetAllFilters();
    filter.SetShown(false);
    filtered.SetShown(false);

    // No key stays that the controls don't show.
    m_news.DropAnswers();
    races.Reset(app.Param);
    RaceFilterPanel::Write(0, 0, races.query);
    if (isPlayers) races.query.Remove("status");
    races.query["page"] = 1;
}

void MainMenuRaceListWindow::ChooseStatus(int entry) {
    status.SetValueSilently(entry);
    races.query["status"] = StatusChoices[entry].status;
    races.query["freeRace"] = StatusChoices[entry].freeRace;
}

void MainMenuRaceListWindow::OnShowOrHideRaceFilterPanel() {
    if (filter.IsShown()) return filter.SetShown(false);
    filter.Setting({this, &MainMenuRaceListWindow::OnSelectRegion});
}

void MainMenuRaceListWindow::OnSelectRegion(int region, int raceType) {
    filtered.SetShown(region != 0 || raceType != 0);
    RaceFilterPanel::Write(region, raceType, races.query);
    races.GoTo(0);
}

}  // namespace Trovenna
