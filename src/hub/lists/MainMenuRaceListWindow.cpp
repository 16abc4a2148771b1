/*
 * Shows the race list that GameApp's Param, RACESTATUS and TitleStatus describe. A fresh opening
 * copies Param into the browser's query; after that the filters change that query, and Send writes
 * it back to Param with each request. The status drop-down serves the player's own races, where
 * RACESTATUS is empty, and the free-race switch serves the other lists.
 */
#include "hub/lists/MainMenuRaceListWindow.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "hub/lists/SearchRacePopup.h"
#include "kit/race/RaceRow.h"

namespace Trovenna {

namespace {

struct StatusChoice {
    const char* label;
    QLatin1String status;
    bool freeRace;
};

// The position is the drop-down's entry number: AddListeners adds the labels in this order and
// ChooseStatus indexes by it. The first and the last entry both have an empty status and differ
// only in `freeRace`.
constexpr StatusChoice StatusChoices[] = {
    {"All races", {}, false},
    {"Open", RaceStatus::OPEN, false},
    {"Scheduling", RaceStatus::SCHEDULE, false},
    {"Result", RaceStatus::RESULT, false},
    {"Free", {}, true},
};

// Finds the entry whose status and free flag both match: "SCHEDULING" without the free flag gives
// 2.
int ChosenStatus(const ParameterTable& query) {
    const auto isChosen = [&](const StatusChoice& choice) {
        return query.Value("status").ToText() == choice.status &&
               query.Value("freeRace").ToBool() == choice.freeRace;
    };
    return int(std::ranges::find_if(StatusChoices, isChosen) - StatusChoices);
}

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
    races.NarrowedBy(status);
    races.NarrowedWhile([this] { return filter.Narrows(races.query); },
                        [this] { OnSelectRegion(filter.Nothing()); });
    races.classChosen.AddListener(this, [this] {
        // classChosen comes before the browser applies the class, so this changes the query in
        // time for the same request and needs none of its own.
        if (status.Value() != 0) ChooseStatus(0);
    });
}

/// The way back after a race builds on the shared query.
void MainMenuRaceListWindow::Send(const ParameterTable& query, const CallbackFor<RaceListResponse>& answer) {
    GameApp::Instance()->Param = query;
    MainMenuApiHelper::GetRaceList(query, answer);
}

void MainMenuRaceListWindow::OnPropertiesSet() {
    // On the way back from another window the query, the filters and the title are kept, and only
    // the rows are fetched again.
    if (!IsBack()) BeginAnew();
    races.Reload();
}

void MainMenuRaceListWindow::BeginAnew() {
    const GameApp& app = *GameApp::Instance();
    const bool isPlayers = app.RACESTATUS.isEmpty();
    txtTitle.SetText(app.TitleStatus);
    status.SetShown(isPlayers);
    status.SetValueSilently(isPlayers ? ChosenStatus(app.Param) : 0);
    races.freeRace.SetShown(!isPlayers);
    filter.SetShown(false);

    // Answers still under way belong to the rows of the previous list, so they are dropped before
    // the query is replaced.
    m_news.DropAnswers();
    races.Reset(app.Param);
    ShowMark();
    if (!Properties().RaceList) return;
    // ChooseRaceList starts the query at page 0, but a page brought along is at least the first: 0
    // becomes 1 and 3 stays 3.
    races.query["page"] = std::max(1, races.query.Value("page").ToInt());
    races.Show(*Properties().RaceList, RaceRow::FromPage);
}

std::function<void()> MainMenuRaceListWindow::WayBack() const {
    const GameApp& now = *GameApp::Instance();
    // The status and the title travel with the query, because BeginAnew reads them to choose the
    // controls and IsChosen recognises a list by its title. They are put back before the window is
    // shown.
    return [query = races.query, status = now.RACESTATUS, title = now.TitleStatus] {
        GameApp& app = *GameApp::Instance();
        app.Param = query;
        app.RACESTATUS = status;
        app.TitleStatus = title;
        Trovenna::Show<OnShowMainMenuRaceListWindow>();
    };
}

void MainMenuRaceListWindow::ChooseStatus(int entry) {
    // Changes the control and the query but sends nothing; the caller sees to the request.
    status.SetValueSilently(entry);
    races.query["status"] = StatusChoices[entry].status;
    races.query["freeRace"] = StatusChoices[entry].freeRace;
}

void MainMenuRaceListWindow::OnShowOrHideRaceFilterPanel() {
    if (filter.IsShown()) return filter.SetShown(false);
    filter.Setting(races.query, {this, &MainMenuRaceListWindow::OnSelectRegion});
}

void MainMenuRaceListWindow::OnSelectRegion(const ParameterTable& chosen) {
    races.Filter(chosen, 0);
    ShowMark();
}

void MainMenuRaceListWindow::ShowMark() {
    filtered.SetShown(filter.Narrows(races.query));
}

}  // namespace Trovenna
