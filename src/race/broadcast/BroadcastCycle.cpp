/*
 * Finds the race that a broadcast scene shows and decides when that scene gives way. The search
 * asks for special races, then scheduled ones, then results, each step starting from the callback
 * of the one before. The server's news, a countdown, the end of the race or a stall leads to
 * RestartScene, which leaves the scene so that a new cycle searches afresh. What has to outlast a
 * scene, such as whose turn it is among the results, is kept in StreamingManager.
 */
#include "race/broadcast/BroadcastCycle.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "core/GameServerTime.h"
#include "kit/GameConstant.h"
#include "kit/Reading.h"
#include "race/broadcast/GameStreamingController.h"
#include "race/broadcast/StreamingManager.h"
#include "race/horse/BaseHorseController.h"
#include "race/ui/UIIngameController.h"
#include "realtime/WebSocketComponent.h"
#include "routes/RaceSignals.h"
#include "routes/SpecialRaceSignals.h"

namespace Trovenna {

namespace {

constexpr double LongestScene = 360;  // seconds
constexpr double PauseBeforeAskingAgain = 10;

StreamingManager& Memory() {
    return *StreamingManager::Instance();
}

qint64 MillisecondsUntil(qint64 time) {
    return time - GameServerTime::Instance()->Milliseconds();
}

/// 3 of "3R".
int NumberOf(const QString& raceNo) {
    return raceNo.left(raceNo.size() - 1).toInt();
}

// The server is asked for the latest opening first, so first() is the newest race and takeLast()
// the one that opened earliest.
ParameterTable Newest(int limit, const QString& status) {
    return {{"limit", limit}, {"page", 0}, {"sort", "open_at-desc"}, {"status", status}};
}

QList<Record> WithoutHidden(QList<Record> races) {
    races.removeIf([](const Record& race) { return race.name.contains(GameConstant::KEY_RACE_TRAP); });
    return races;
}

}  // namespace

void BroadcastCycle::OnCreated() {
    m_game.raceWanted.AddListener(this, &BroadcastCycle::GetSpecialRaceScheduleList);
    m_game.raceRefused.AddListener(this, [] { Memory().StreamingRaceId = -1; });
    m_game.raceOver.AddListener(this, &BroadcastCycle::OnRaceOver);
    m_game.restartWanted.AddListener(this, &BroadcastCycle::RestartScene);
    m_game.UIController->tells.broadcastRestartDue.AddListener(this, &BroadcastCycle::RestartScene);
    Signals::Get<Trovenna::OnReloadRaceStreamRunTime>().AddListener(
        this, &BroadcastCycle::OnReloadRaceStreamRunTime);
    Signals::Get<OnLoadSpecialRaceStatusRealTime>().AddListener(this,
                                                                &BroadcastCycle::OnReloadSpecialRaceRunTime);
}

void BroadcastCycle::OnUpdate() {
    if (GameStreamingController::MustSignInAgain()) return RestartScene();
    _countTimeInRace += Clock().Delta();
    // Asking a server that is away would only bring the player one notice after another.
    const WebSocketComponent* socket = WebSocketComponent::Instance();
    if (IsStalled() && socket && !socket->IsDisconnect()) RestartScene();
}

// On the whole screen only the scene's age counts: a restart is due after 360 s, stalled or not.
// In the home panel it takes a stall: one marked at 25 s makes it due after 35 s, unless a new
// request clears the mark.
bool BroadcastCycle::IsStalled() const {
    if (GameStreamingController::HasWholeScreen()) return _countTimeInRace > LongestScene;
    // In the home panel the busy panel has no time-out.
    return m_stalledAt && _countTimeInRace - *m_stalledAt > PauseBeforeAskingAgain;
}

void BroadcastCycle::OnDestroyed() {
    if (StreamingManager* memory = StreamingManager::Instance()) memory->StopCoroutines();
}

void BroadcastCycle::RestartScene() {
    // Several triggers can fire for one scene, so only the first call leaves it. The flag is not
    // cleared, as it goes with the scene.
    if (std::exchange(m_isRestarting, true)) return;
    WebSocketComponent* socket = WebSocketComponent::Instance();
    if (!GameStreamingController::HasWholeScreen())
        m_game.SetEnableLoadingMap(true, true);
    else if (socket && socket->NeedDestroySocketGO())
        socket->Owner().Destroy();
    GameApp::Instance()->homeAction = HomeAction::NONE;
    GameStreamingController::Leave(GetScene());
}

CallbackFor<RaceListResponse> BroadcastCycle::ListInto(std::function<void(const QList<Record>&)> got) {
    return Read(this, Reading::Silent, [got](RaceListData& list) { got(list.records); }, [this] { Stall(); });
}

// Choosing a race

void BroadcastCycle::GetSpecialRaceScheduleList() {
    MainMenuApiHelper::GetCurrentEventList(
        Newest(15, RaceStatus::SCHEDULE),
        ListInto([this](const QList<Record>& races) { OnSpecialRaces(races); }));
}

void BroadcastCycle::OnSpecialRaces(const QList<Record>& races) {
    if (races.isEmpty()) return GetRaceScheduleList();
    const Record& race = races.first();
    const int number = NumberOf(race.race_no);
    StreamingManager& memory = Memory();
    if (number == 1) {
        memory.GetTimeOpenData(race.id);
        _needShowWaiting = race.status == RaceStatus::WAITING;
        return RequestRace(race.id, ServerMode::live);
    }
    // The id is copied because the list may be gone when this runs as a callback. The waiting flag
    // is set before the total is cleared: for race 5 of 5 it becomes true, and the -1 then makes a
    // later search fetch the day again.
    const auto goOn = [this, &memory, number, id = race.id] {
        _needShowWaiting = memory.TotalSpecialRace >= number;
        if (number == memory.TotalSpecialRace) memory.TotalSpecialRace = -1;  // the day's last race
        RequestRace(id, ServerMode::live);
    };
    if (memory.TotalSpecialRace != -1) return goOn();
    Stall();  // until the day is known: of a failure nothing is heard
    memory.GetTimeOpenData(race.id, {this, goOn});
}

void BroadcastCycle::GetRaceScheduleList() {
    MainMenuApiHelper::GetRaceList(
        Newest(10, RaceStatus::SCHEDULE), ListInto([this](const QList<Record>& races) {
            _raceSchedule = WithoutHidden(races);
            _raceSchedule.removeIf(
                [](const Record& race) { return race.special_race; });  // they have had their turn
            TryNextScheduledRace();
        }));
}

// Each ordinary race not worth joining leads back here, so the list shrinks until one is shown or
// the results take over.
void BroadcastCycle::TryNextScheduledRace() {
    if (_raceSchedule.isEmpty())
        GetRaceResultList();
    else
        RequestRace(_raceSchedule.takeLast().id, ServerMode::live);
}

void BroadcastCycle::GetRaceResultList() {
    // Set before the request, so that news of a race can break in while the results are on their
    // way or when there are none.
    m_isFillingIn = true;
    Memory().StreamingRaceId = -1;
    MainMenuApiHelper::GetRaceList(Newest(10, RaceStatus::RESULT),
                                   ListInto([this](const QList<Record>& races) {
                                       const QList<Record> results = WithoutHidden(races);
                                       if (results.isEmpty()) return;
                                       int& index = Memory().RaceResultIndex;
                                       // With three results the turns run 0, 1, 2, 0; the -1 that
                                       // a live race leaves behind starts them at the newest
                                       // again.
                                       index = index + 1 < results.size() ? index + 1 : 0;
                                       RequestRace(results[index].id, ServerMode::replay);
                                   }));
}

void BroadcastCycle::RequestRace(int id, ServerMode mode) {
    // A stall marked while waiting for the day's data ends here; a failed request marks a new one.
    m_stalledAt.reset();
    const auto got = [this, mode](RaceDetailData& race) { OnGetRaceData(race, mode); };
    MainMenuApiHelper::GetRaceById(id, Read(this, Reading::Silent, got, [this] { Stall(); }));
}

// A replay is shown as it is, while a live race must still be worth joining. If it is not, an
// ordinary race hands over to the next in the schedule; a special one is waited for or, without
// the waiting flag, passes the search on to the scheduled races.
void BroadcastCycle::OnGetRaceData(const RaceDetailData& race, ServerMode mode) {
    const auto shared = std::make_shared<RaceDetailData>(race);
    m_game.Consider(shared);  // the length of its intro depends on it
    if (mode == ServerMode::live) {
        if (!IsWorthJoining(race)) {
            if (!race.special_race) return TryNextScheduledRace();
            return _needShowWaiting ? WaitForSpecialRace(race.start_at) : GetRaceScheduleList();
        }
        Memory().RaceResultIndex = -1;
        Memory().StopCoroutines();
    }
    m_game.ShowRace(shared, mode);
}

// With an intro of 20 s, a waiting race that starts in 18 s is joined and one that starts in 25 s
// is not. A start already past gives a negative number and also passes.
bool BroadcastCycle::IsWorthJoining(const RaceDetailData& race) const {
    if (race.status == RaceStatus::LIVE)
        return MillisecondsUntil(race.end_at) > GameConstant::REMAIN_TIME_CAN_STREAM;
    return race.status == RaceStatus::WAITING &&
           MillisecondsUntil(race.start_at) / 1000.0 <= m_game.GetTotalIntroDurations();
}

void BroadcastCycle::WaitForSpecialRace(qint64 startAt) {
    UIIngameController& panels = *m_game.UIController;
    // A reference to the shared handle, so the news handlers can see that a special race is being
    // waited for and leave it alone.
    RoutineHandle& countdown = Memory().CountDownSpecialRaceToLiveCoroutine;
    panels.ShowLoadingRaceData(false);
    countdown = panels.ShowSpecialRaceWaitingPanel(startAt, m_game.GetTotalIntroDurations());
    // With nothing left to count, as for a race that is all but over, no restart would ever come.
    if (!countdown.IsRunning()) After(PauseBeforeAskingAgain, [this] { RestartScene(); });
}

// Giving way to the next one

void BroadcastCycle::OnReloadRaceStreamRunTime(const RaceStatusDetail& news) {
    // Ordinary news matters only while results fill the time, and it gives way to a special race's
    // countdown.
    if (!m_isFillingIn || Memory().CountDownSpecialRaceToLiveCoroutine.IsRunning()) return;
    if (news.newStatus == RaceStatus::LIVE)
        RestartScene();
    else if (news.newStatus == RaceStatus::WAITING && !Memory().CountDownRaceToLiveCoroutine.IsRunning())
        RequestAnnouncedRace(news.raceId);
}

void BroadcastCycle::OnReloadSpecialRaceRunTime(const RaceStatusDetail& news) {
    // Unlike ordinary news, this can also break into an ordinary live race; it leaves a special
    // race, or the countdown to one, alone.
    if (news.newStatus == RaceStatus::CANCEL || m_game.RaceData().special_race ||
        Memory().CountDownSpecialRaceToLiveCoroutine.IsRunning())
        return;
    Memory().CountDownRaceToLiveCoroutine.Stop();
    RequestAnnouncedRace(news.raceId);
}

void BroadcastCycle::RequestAnnouncedRace(int id) {
    const auto got = [this](RaceDetailData& race) { OnGetRaceDataRunTime(race); };
    MainMenuApiHelper::GetRaceById(id, Read(this, Reading::Silent, got));
}

void BroadcastCycle::OnGetRaceDataRunTime(const RaceDetailData& race) {
    StreamingManager& memory = Memory();
    memory.StreamingRaceId = race.id;
    // A start in 100 s with an intro of 20 s leaves 80 s. An ordinary race gets a fresh countdown
    // for that time, the day's first special race restarts the scene at once, and a later special
    // race that is not yet due changes nothing more here.
    const double untilIntro = MillisecondsUntil(race.start_at) / 1000.0 - m_game.GetTotalIntroDurations();
    if (untilIntro <= 0) {
        memory.RaceResultIndex = -1;
        RestartScene();
    } else if (!race.special_race) {
        memory.CountDownRaceToLiveCoroutine.Stop();
        memory.CountDownRaceToLiveCoroutine = StartRoutine(CountDownRaceToLive(untilIntro));
    } else if (NumberOf(race.race_no) == 1) {
        RestartScene();
    }
}

Routine BroadcastCycle::CountDownRaceToLive(double seconds) {
    // Rounded up so that the restart does not come before the intro is due; otherwise the new
    // scene could find the race not yet worth joining.
    co_await Wait::Seconds(std::ceil(seconds));
    RestartScene();
}

void BroadcastCycle::OnRaceOver() {
    Memory().StreamingRaceId = -1;
    if (m_game.RaceData().special_race)
        CheckNextSpecialRace();
    else
        RestartScene();
}

void BroadcastCycle::CheckNextSpecialRace() {
    const ParameterTable query{{"limit", 15},
                               {"page", 0},
                               {"sort", "open_at-desc"},
                               {"dayOrder", Memory().DayOrderOfSpecialRace},
                               {"status", RaceStatus::SCHEDULE}};
    MainMenuApiHelper::GetCurrentEventList(
        query, ListInto([this](const QList<Record>& races) {
            if (races.isEmpty()) return RestartScene();
            const Record& next = races.first();
            const bool isDue = MillisecondsUntil(next.start_at) / 1000 <= m_game.GetTotalIntroDurations();
            if (next.status == RaceStatus::LIVE || (next.status == RaceStatus::WAITING && isDue))
                return RestartScene();
            WaitForSpecialRace(next.start_at);
            if (BaseHorseController* winner = m_game.Winner()) winner->Owner().SetActive(false);
        }));
}

}  // namespace Trovenna
