/*
 * Runs the list of races made by players, with a tab for the current ones, a tab for the past
 * ones, and the form for a new race. A tab is a status in the list's query. WayBack packs the tab
 * and the query into properties, and OnPropertiesSet takes them up again when the window is
 * reopened with them.
 */
#include "hub/lists/MainMenuCreateRaceWindow.h"

#include "base/RaceStatus.h"
#include "hub/lists/SearchRacePopup.h"
#include "kit/race/RaceRow.h"
#include "ui/FadeAnimation.h"

namespace Trovenna {

void MainMenuCreateRaceWindow::AddListeners() {
    btnBack.clicked.AddListener(this, RaceBrowser::GoBackMenu);
    races.SearchOn(Signals::Get<OnSearchRaceCreatedByUserViaRaceName>());

    tabs.SetOptions(QStringList{"CURRENT RACES", "RACE HISTORY"});
    tabs.changed.AddListener(this, [this](int tab) { OpenTab(CreateRaceTab(tab)); });
    races.FilterByRegion(region, 0);

    btnNewRace.clicked.AddListener(this, [this] {
        form.CreateRaceSuccessfullyCallback = {this, [this] { OpenTab(CreateRaceTab::CurrentRace); }};
        form.Show();
    });
}

void MainMenuCreateRaceWindow::OnPropertiesSet() {
    FadeAnimation::Instance()->WaitingFadeOut();
    // Coming back, the query and the controls still stand, so only the rows are asked for anew.
    if (IsBack()) return races.Reload();

    const ParameterTable& left = Properties().Left;
    races.Reset(left.IsEmpty() ? ParameterTable{{"limit", 10}, {"page", 0}} : left);
    region.Show(left);
    form.SetShown(false);
    if (!left.IsEmpty()) {
        // Silent, because the listener would call OpenTab, which overwrites the restored class
        // filter with All.
        tabs.SetValueSilently(int(Properties().TabWillBeOpenned));
        return races.Reload();
    }
    if (Properties().RaceList) races.Show(*Properties().RaceList, RaceRow::FromPage);
    OpenTab(Properties().TabWillBeOpenned);
}

std::function<void()> MainMenuCreateRaceWindow::WayBack() const {
    // Copied by value, so the function still works after the window has changed or gone.
    MainMenuCreateRaceWindowProperties list;
    list.TabWillBeOpenned = CreateRaceTab(tabs.Value());
    list.Left = races.query;
    return [list] { Trovenna::Show<OnShowMainMenuCreateRaceWindowSignal>(list); };
}

void MainMenuCreateRaceWindow::OpenTab(CreateRaceTab tab) {
    tabs.SetValueSilently(int(tab));
    // Written straight into the query, so that the filter set by ShowClass goes out together with
    // the new status.
    races.query["status"] = tab == CreateRaceTab::CurrentRace ? RaceStatus::OPEN : RaceStatus::CLOSE;
    races.ShowClass(FilterClassType::All);
}

}  // namespace Trovenna
