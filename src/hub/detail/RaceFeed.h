#pragma once

#include "api/records/RaceRecords.h"
#include "core/PatientRetry.h"
#include "kit/Reading.h"
#include "routes/HubSignals.h"

namespace Trovenna {

/// Keeps the record of one race up to date from the server's pushes, and tells what has changed in it. What
/// it can't read it asks for again while the window is in sight.
class RaceFeed : public Referable {
public:
    explicit RaceFeed(Component& window);

    void Follow(std::shared_ptr<RaceDetailData> race);
    void Stop();
    void Reload(Reading::Manner manner = Reading::Told);  ///< the whole record

    Signal<> reloaded;
    Signal<> unreadable;  ///< the whole record was asked for, and hasn't come
    Signal<> gatesChanged;
    Signal<> statusChanged;
    Signal<> weatherChanged;
    Signal<> cancelled;  ///< by somebody's decision, not for a lack of horses

private:
    /// What waits for the next answer. Pushes come in bursts, and only the latest answer counts.
    struct Due {
        bool whole = false, gates = false, status = false;
        Reading::Manner manner = Reading::Silent;
    };

    void OnReloadRunTime(const RaceStatusDetail& push);
    void OnUpdateWeatherRealTime(const WeatherRecord& weather);
    bool Follows(int raceId) const { return m_race && m_race->id == raceId; }
    void Fetch(bool Due::* reason);
    void Fetch();
    void Take(const RaceDetailData& fresh);

    std::shared_ptr<RaceDetailData> m_race;
    Due m_due;
    Reading m_reading{this};
    PatientRetry m_retry;
};

}  // namespace Trovenna
