#pragma once

#include <QSet>

#include "hub/lists/RaceBrowser.h"
#include "kit/race/RaceFetches.h"

namespace Trovenna {

/// Keeps the rows of the race list window current by the server's pushes, each kind of list in its own way.
class RaceListNews : public Referable {
public:
    explicit RaceListNews(RaceBrowser& races);

    /// What was fetched for the rows that were shown changes nothing any more.
    void DropAnswers() { m_fetches.DropAll(); }

private:
    void OnReloadRunTime(const RaceStatusDetail& push);
    void OnUpdateWeatherRealTime(const WeatherRecord& weather);

    void FollowNextRace(int raceId, const QString& status);
    void Insert(const RaceDetailData& race);
    void Remove(int raceId);
    void ChangeStatus(int raceId);
    void Update(const RaceDetailData& race);
    void Recheck();
    void ReloadIfOwn(const RaceDetailData& race);
    bool IsRaceExist(int raceId) const;

    RaceBrowser& m_races;
    RaceFetches m_fetches{this};
    QSet<int> _raceIdInserted;
    QSet<int> m_awaited;  ///< inserted races that began to wait while their rows were on no shown page
    TimerHandle m_recheck;
};

}  // namespace Trovenna
