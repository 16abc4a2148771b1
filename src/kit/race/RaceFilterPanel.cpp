#include "kit/race/RaceFilterPanel.h"

namespace Trovenna {

void RaceFilterPanel::Listen() {
    SetShown(false);
    region.SetOptions(QStringList{"All", "TOKYO", "SEOUL"});
    raceType.SetOptions(QStringList{"All", "Normal", "Private"});
    _btnReset.clicked.AddListener(this, &RaceFilterPanel::ResetAllFilters);
    _btnApply.clicked.AddListener(this, &RaceFilterPanel::OnApply);
    btnClose.clicked.AddListener(this, [this] { SetShown(false); });
}

void RaceFilterPanel::Setting(const Callback<int, int>& applyCallback) {
    mApplyCallback = applyCallback;
    ShowCachedChoice();
    SetShown(true);
}

void RaceFilterPanel::ResetAllFilters() {
    mCachedIndexFilterRegion = mCachedIndexFilterRaceType = 0;
    ShowCachedChoice();
}

void RaceFilterPanel::ShowCachedChoice() {
    region.SetValueSilently(mCachedIndexFilterRegion);
    raceType.SetValueSilently(mCachedIndexFilterRaceType);
}

void RaceFilterPanel::OnApply() {
    mCachedIndexFilterRegion = region.Value();
    mCachedIndexFilterRaceType = raceType.Value();
    SetShown(false);
    mApplyCallback(mCachedIndexFilterRegion, mCachedIndexFilterRaceType);
}

void RaceFilterPanel::Write(int region, int raceType, ParameterTable& query) {
    query.Remove("region");
    query.Remove("privateRace");
    if (region == 1 || region == 2) query["region"] = region == 1 ? "TOKYO" : "SEOUL";
    if (raceType == 1 || raceType == 2) query["privateRace"] = raceType == 2;
}

}  // namespace Trovenna
