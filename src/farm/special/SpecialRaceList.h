#pragma once

#include "farm/special/SpecialRaceDetailElement.h"
#include "kit/PagedList.h"
#include "kit/race/RaceFetches.h"

namespace Trovenna {

/// The races of one day. While it is shown it follows the pushes, and a tap opens a race's details.
class SpecialRaceList : public PagedList<SpecialRaceDetailElement> {
public:
    SpecialRaceList(Control* view, const QString& name);

    /// Lists the day of the tournament or past event that the player is in; without a day, all its races.
    void Open(const QString& dayOrder);
    void Close();

private:
    static void Send(const ParameterTable& query, const CallbackFor<RaceListResponse>& answer);

    bool IsInSight() const { return !IsHidden() && Owner()->IsActive(); }
    Record* Find(int raceId) const;
    void LoadSpecialRaceStatusRealTime(const RaceStatusDetail& push);
    void OnGetRaceDataForRealTime(const RaceDetailData& race, bool isNew);
    void OnUpdateWeatherRealTime(const WeatherRecord& weather);
    void OnClickViewDetail(int raceId);

    RaceFetches m_fetches{this};
    Reading m_opening{this, Reading::Here};
};

}  // namespace Trovenna
