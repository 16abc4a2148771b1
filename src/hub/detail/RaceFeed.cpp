/*
 * Turns pushes into reads of one race and reads into signals. A push mostly notes a reason in
 * m_due and asks for the record; Take then empties m_due, copies what the reasons call for and
 * dispatches the matching signals. Weather and cancellations by somebody skip the read. The record
 * is shared with whoever called Follow and is changed in place, so its holders see the new values
 * without being handed a new pointer.
 */
#include "hub/detail/RaceFeed.h"

#include "api/MainMenuApiHelper.h"
#include "base/RaceStatus.h"
#include "realtime/ConnectionSignals.h"
#include "realtime/WebSocketComponent.h"
#include "routes/SpecialRaceSignals.h"

namespace Trovenna {
namespace {

/// The fields of a race that move with its status.
auto ProgressOf(auto& race) {
    // A tuple of references, so one assignment copies these fields from record to record; auto&
    // lets it bind to a const source too. A field left out here stays old after a push that only
    // concerns the status.
    return std::tie(race.status, race.count_down_cancel, race.start_at, race.count_down, race.real_start_at,
                    race.end_at, race.close_at, race.gates, race.background_music, race.finished_at,
                    race.public_at, race.current_time, race.had_joined, race.finished_after, race.min_gate,
                    race.max_gate, race.registered, race.jackpot, race.author);
}

}  // namespace

RaceFeed::RaceFeed(Component& window) : m_retry(window) {
    Signals::Get<OnReloadListRunTime>().AddListener(this, &RaceFeed::OnReloadRunTime);
    Signals::Get<OnLoadSpecialRaceStatusRealTime>().AddListener(this, &RaceFeed::OnReloadRunTime);
    Signals::Get<OnUpdateWeatherRealTimeSignal>().AddListener(this, &RaceFeed::OnUpdateWeatherRealTime);
    Signals::Get<OnReloadGateRunTime>().AddListener(this, [this](const RaceGateStatus& push) {
        if (Follows(push.raceId)) Fetch(&Due::gates);
    });
    Signals::Get<OnSocketConnectedSignal>().AddListener(
        this, [this] { Reload(Reading::Silent); });  // for what it has missed
    Signals::Get<OnRaceRead>().AddListener(this, [this](const RaceDetailData& fresh) {
        if (!Follows(fresh.id)) return;
        // This record makes the pending read needless, and whole makes Take copy all of it and
        // dispatch reloaded.
        m_reading.Drop();
        m_due.whole = true;
        Take(fresh);
    });
}

void RaceFeed::Follow(std::shared_ptr<RaceDetailData> race) {
    // Comes before the new race is stored, because Stop unsubscribes by the id in m_race.
    Stop();
    m_race = std::move(race);
    WebSocketComponent* socket = WebSocketComponent::Instance();
    if (socket && !m_race->special_race && m_race->status != RaceStatus::CANCEL)
        socket->OnSubRace(m_race->id);
}

void RaceFeed::Stop() {
    WebSocketComponent* socket = WebSocketComponent::Instance();
    if (socket && m_race) socket->OnUnSubRace(m_race->id);
    m_race.reset();
    m_due = {};
    m_reading.Drop();
    m_retry.Reset();
}

void RaceFeed::Reload(Reading::Manner manner) {
    if (!m_race) return;
    // Requests that share one answer also share a manner: the higher one counts, whichever came
    // first.
    m_due.manner = std::max(m_due.manner, manner);
    Fetch(&Due::whole);
}

void RaceFeed::OnReloadRunTime(const RaceStatusDetail& push) {
    if (!Follows(push.raceId)) return;
    if (push.newStatus == RaceStatus::CANCEL && push.cancelBy != "SYSTEM") return cancelled.Dispatch();
    Fetch(&Due::status);
}

void RaceFeed::OnUpdateWeatherRealTime(const WeatherRecord& weather) {
    if (!m_race) return;
    const bool isAboutToStart = m_race->special_race && m_race->status == RaceStatus::SCHEDULE;
    if (m_race->status != RaceStatus::OPEN && !isAboutToStart) return;
    m_race->weather = weather;
    weatherChanged.Dispatch();
}

void RaceFeed::Fetch(bool Due::* reason) {
    // Reasons add up until an answer comes: a gates push followed by a status push leaves both
    // set, and one Take dispatches both signals.
    m_due.*reason = true;
    Fetch();
}

void RaceFeed::Fetch() {
    const auto take = [this](const RaceDetailData& fresh) { Take(fresh); };
    const auto fail = [this] {
        // The reasons stay in m_due for the retry, but the repeats are silent.
        m_due.manner = Reading::Silent;
        m_retry.Again([this] { Fetch(); });
        if (m_due.whole) unreadable.Dispatch();
    };
    MainMenuApiHelper::GetRaceById(m_race->id, m_reading.Into(m_due.manner, take, fail));
}

void RaceFeed::Take(const RaceDetailData& fresh) {
    m_retry.Reset();
    // Emptied before the signals go out, so a listener that calls Reload starts with fresh
    // reasons.
    const Due due = std::exchange(m_due, {});
    if (due.whole || due.gates)
        *m_race = fresh;
    else
        ProgressOf(*m_race) = ProgressOf(fresh);

    // A whole reload stands for the other changes as well, so they aren't dispatched separately.
    if (due.whole) return reloaded.Dispatch();
    if (due.gates) gatesChanged.Dispatch();
    if (due.status) statusChanged.Dispatch();
}

}  // namespace Trovenna
