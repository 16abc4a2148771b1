#pragma once

#include <optional>

#include "api/RequestCallback.h"
#include "race/scene/GameController.h"

namespace Trovenna {

/// Chooses the race of a broadcast's scene, and begins a new scene when another race is due.
///
/// Special races come first, then whichever scheduled race is running or about to. While there is none, the
/// latest results take turns, until the server announces a race.
class BroadcastCycle : public Component {
public:
    explicit BroadcastCycle(GameController& game) : m_game(game) {}

    void RestartScene();

    void OnCreated() override;
    void OnUpdate() override;
    void OnDestroyed() override;

private:
    using ServerMode = GameController::ServerMode;

    void Stall() { m_stalledAt = _countTimeInRace; }
    bool IsStalled() const;

    // Choosing a race.
    void GetSpecialRaceScheduleList();
    void OnSpecialRaces(const QList<Record>& races);
    void GetRaceScheduleList();
    void TryNextScheduledRace();
    void GetRaceResultList();
    void RequestRace(int id, ServerMode mode);
    void OnGetRaceData(const RaceDetailData& race, ServerMode mode);
    bool IsWorthJoining(const RaceDetailData& race) const;
    void WaitForSpecialRace(qint64 startAt);

    // Giving way to the next one.
    void OnReloadRaceStreamRunTime(const RaceStatusDetail& news);
    void OnReloadSpecialRaceRunTime(const RaceStatusDetail& news);
    void RequestAnnouncedRace(int id);
    void OnGetRaceDataRunTime(const RaceDetailData& race);
    Routine CountDownRaceToLive(double seconds);
    void OnRaceOver();
    void CheckNextSpecialRace();

    CallbackFor<RaceListResponse> ListInto(std::function<void(const QList<Record>&)> got);

    GameController& m_game;
    QList<Record> _raceSchedule;  ///< those not tried yet, the next one last
    bool _needShowWaiting = false;
    bool m_isFillingIn = false;  ///< with results, or with nothing when there are none
    bool m_isRestarting = false;
    double _countTimeInRace = 0;
    std::optional<double> m_stalledAt;  ///< when the way to a race broke off
};

}  // namespace Trovenna
