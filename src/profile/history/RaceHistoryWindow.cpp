/*
 * Shows a horse's past races page by page, with a panel that narrows them. AddListeners ties the
 * list to its request and its filter once, and OnPropertiesSet starts it for the horse in the
 * properties. The query lives in the list; the panel and the caption read it from there.
 */
#include "profile/history/RaceHistoryWindow.h"

#include "api/MainMenuApiHelper.h"

namespace Trovenna {

void RaceHistoryWindow::AddListeners() {
    btnBack.clicked.AddListener(this, &RaceHistoryWindow::UI_Close);
    btnFilter.clicked.AddListener(this, &RaceHistoryWindow::OnShowOrHideRaceFilterPanel);
    filter.region.SetShown(false);
    history.manner = Reading::Quiet;
    history.NarrowedWhile([this] { return filter.Narrows(history.query); },
                          [this] { OnSelectFilter(filter.Nothing()); });
    history.From([this](const ParameterTable& query, const CallbackFor<HorseRaceHistoryResponse>& answer) {
        MainMenuApiHelper::GetHorseRaceHistory(Properties().HorseId, query, answer);
    });
}

void RaceHistoryWindow::OnPropertiesSet() {
    // On the way back from another window, the list, its page and the chosen filter stay as they
    // were.
    if (IsBack()) return;
    filter.SetShown(false);
    txtFilterValue.SetText("Default");
    history.Start(
        {{"horseId", Properties().HorseId}, {"limit", 10}, {"page", 1}, {"sort[0]", "created-desc"}});
}

void RaceHistoryWindow::OnShowOrHideRaceFilterPanel() {
    if (filter.IsShown()) return filter.SetShown(false);
    filter.Setting(history.query, {this, &RaceHistoryWindow::OnSelectFilter});
}

void RaceHistoryWindow::OnSelectFilter(const ParameterTable& chosen) {
    history.Filter(chosen);
    // Read after the choice has gone to the list, so the caption follows the list's query and not
    // the panel alone.
    txtFilterValue.SetText(filter.Narrows(history.query) ? filter.raceType.Caption() : "Default");
}

}  // namespace Trovenna
