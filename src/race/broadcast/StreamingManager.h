#pragma once

#include "base/DSingleton.h"
#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// What a broadcast remembers from one race's scene to the next.
class StreamingManager : public DSingleton<StreamingManager> {
public:
    int StreamingRaceId = -1;   ///< the race that the server last announced
    int RaceResultIndex = -1;   ///< where the round of finished races stands
    int TotalSpecialRace = -1;  ///< of the day; -1 while it isn't known
    QString DayOrderOfSpecialRace;
    bool HasDownloadAssetbundle = false;  ///< the content is asked for once a run

    RoutineHandle CountDownRaceToLiveCoroutine;
    RoutineHandle CountDownSpecialRaceToLiveCoroutine;
    void StopCoroutines();

    /// Learns of the day that a special race belongs to. The callback hears of success only.
    void GetTimeOpenData(int raceId, const Callback<>& callback = {});
    /// Takes today's part of a whole tournament's answer.
    void OnGetTournamentStatus(int status, const QByteArray& body);

private:
    void OnGetTimeOpenData(bool success, int status, const QByteArray& body);

    Callback<> m_onTimeOpenData;
};

}  // namespace Trovenna
