#include "profile/history/RaceHistoryWindow.h"

#include "api/MainMenuApiHelper.h"

namespace Trovenna {

namespace {

const QStringList FilterNames{"Default", "Normal", "Private"};

}  // namespace

void RaceHistoryWindow::AddListeners() {
    btnBack.clicked.AddListener(this, &RaceHistoryWindow::UI_Close);
    btnFilter.clicked.AddListener(this, &RaceHistoryWindow::OnShowOrHideRaceFilterPanel);
    filter.region.SetShown(false);
    history.manner = Reading::Quiet;
    history.From<HorseRaceHistoryResponse>(
        [this](const ParameterTable& query, const RequestCallback& answer) {
            MainMenuApiHelper::GetHorseRaceHistory(Properties().HorseId, query, answer);
        });
}

void RaceHistoryWindow::OnPropertiesSet() {
    if (IsBack()) return;
    filter.ResetAllFilters();
    filter.SetShown(false);
    txtFilterValue.SetText(FilterNames.first());
    history.Start(
        {{"horseId", Properties().HorseId}, {"limit", 10}, {"page", 1}, {"sort[0]", "created-desc"}});
}

void RaceHistoryWindow::OnShowOrHideRaceFilterPanel() {
    if (filter.IsShown()) return filter.SetShown(false);
    filter.Setting({this, &RaceHistoryWindow::OnSelectFilter});
}

void RaceHistoryWindow::OnSelectFilter(int, int raceType) {
    txtFilterValue.SetText(FilterNames.value(raceType));
    RaceFilterPanel::Write(0, raceType, history.query);
    history.GoTo(1);
}

}  // namespace Trovenna
