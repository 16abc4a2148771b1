#include "hub/lists/MainMenuCreateRaceWindow.h"

#include "core/GameApp.h"
#include "hub/lists/SearchRacePopup.h"
#include "kit/race/RaceRow.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

void MainMenuCreateRaceWindow::AddListeners() {
    btnBack.clicked.AddListener(this, OnGoBackMenu);
    races.SearchOn(Signals::Get<OnSearchRaceCreatedByUserViaRaceName>());

    tabs.SetOptions(QStringList{"CURRENT RACES", "RACE HISTORY"});
    tabs.changed.AddListener(this, [this](int tab) { OpenTab(CreateRaceTab(tab)); });
    region.SetOptions(QStringList{"All regions", "TOKYO", "SEOUL"});
    races.FilterBy(region, "region", {{}, "TOKYO", "SEOUL"}, 0);

    btnNewRace.clicked.AddListener(this, [this] {
        form.CreateRaceSuccessfullyCallback = {this, [this] { OpenTab(CreateRaceTab::CurrentRace); }};
        form.Show();
    });
}

void MainMenuCreateRaceWindow::OnPropertiesSet() {
    FadeAnimation::Instance()->WaitingFadeOut();
    const bool keepsFilters = std::exchange(Properties().IsKeepFilters, true);
    if (keepsFilters && !races.query.IsEmpty()) return races.Reload();

    races.Reset({{"limit", 10}, {"page", 0}});
    region.SetValueSilently(-1);
    form.SetShown(false);
    if (Properties().RaceList) races.Show(*Properties().RaceList, RaceRow::FromPage);
    OpenTab(Properties().TabWillBeOpenned);
}

void MainMenuCreateRaceWindow::OpenTab(CreateRaceTab tab) {
    tabs.SetValueSilently(int(tab));
    races.query["status"] = tab == CreateRaceTab::CurrentRace ? "OPEN" : "CLOSED";
    races.ShowClass(FilterClassType::All);
}

/// This list has a query of its own, and leaves the shared one as it was.
void MainMenuCreateRaceWindow::OnGoBackMenu() {
    const ParameterTable shared = GameApp::Instance()->Param;
    RaceBrowser::GoBackMenu();
    GameApp::Instance()->Param = shared;
}

}  // namespace Trovenna
