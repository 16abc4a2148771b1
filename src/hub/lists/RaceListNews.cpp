/*
 * Keeps the shown race list up to date with what the server pushes. Which list is chosen decides
 * the reaction: the next races are changed row by row, while the open ones and the player's own
 * are reloaded. Details that a push lacks are fetched through `m_fetches`. Races inserted here are
 * remembered, so that a status change arriving while their row is absent can wait for it.
 */
#include "hub/lists/RaceListNews.h"

#include "base/RaceStatus.h"
#include "core/GameApp.h"
#include "hub/lists/RaceListKind.h"
#include "kit/race/RaceRow.h"
#include "realtime/ConnectionSignals.h"
#include "routes/HubSignals.h"

namespace Trovenna {

namespace {
constexpr double SecondsBetweenRechecks = 1;
}

RaceListNews::RaceListNews(RaceBrowser& races) : m_races(races) {
    Signals::Get<OnReloadListRunTime>().AddListener(this, &RaceListNews::OnReloadRunTime);
    Signals::Get<OnUpdateWeatherRealTimeSignal>().AddListener(this, &RaceListNews::OnUpdateWeatherRealTime);
    Signals::Get<OnSocketConnectedSignal>().AddListener(this, [this] {
        if (m_races.Owner()->IsActive()) m_races.Reload();  // for what it has missed
    });
}

void RaceListNews::OnReloadRunTime(const RaceStatusDetail& push) {
    // A hidden list ignores pushes, as do those without a race id.
    if (push.raceId == 0 || !m_races.Owner()->IsActive()) return;
    const QString& status = push.newStatus;
    if (IsChosen(RaceListKind::Next)) {
        FollowNextRace(push.raceId, status);
    } else if (IsChosen(RaceListKind::Open)) {
        // The new status doesn't matter here: whatever happens to a race on this page, the page is
        // fetched again.
        if (IsRaceExist(push.raceId)) m_races.Reload();
    } else if (IsChosen(RaceListKind::Mine)) {
        static const QStringList followed{RaceStatus::OPEN, RaceStatus::SCHEDULE, RaceStatus::WAITING,
                                          RaceStatus::RESULT, RaceStatus::CANCEL};
        // A push doesn't say who takes part, so the race is fetched first and ReloadIfOwn looks
        // through its gates.
        if (followed.contains(status))
            m_fetches.Fetch(push.raceId, [this](const RaceDetailData& race) { ReloadIfOwn(race); });
    }
}

void RaceListNews::OnUpdateWeatherRealTime(const WeatherRecord& weather) {
    if (!m_races.Owner()->IsActive() || !IsChosen(RaceListKind::Open)) return;
    // The rows are shared records: they are changed in place, and Refresh makes the cells show it.
    for (const auto& row : m_races.rows.GetItems()) row->weather = weather;
    m_races.rows.Refresh();
}

void RaceListNews::FollowNextRace(int raceId, const QString& status) {
    if (status == RaceStatus::SCHEDULE)
        m_fetches.Fetch(raceId, [this](const RaceDetailData& race) { Insert(race); });
    if (status == RaceStatus::WAITING) ChangeStatus(raceId);
    if (status == RaceStatus::RESULT) Remove(raceId);
}

void RaceListNews::Insert(const RaceDetailData& race) {
    if (IsRaceExist(race.id)) return Update(race);  // a page has brought it meanwhile
    const auto row = RaceRow::FromDetail(race);
    // A race that the player's current filters exclude is not added.
    if (!row || !Fits(race, m_races.query)) return;
    auto rows = m_races.rows.GetItems();
    rows.push_back(row);
    m_races.rows.UpdateItems(std::move(rows));
    _raceIdInserted << race.id;
}

void RaceListNews::Remove(int raceId) {
    // Without this, a fetch still under way could insert the race again after its removal.
    m_fetches.Drop(raceId);
    _raceIdInserted.remove(raceId);
    m_awaited.remove(raceId);
    auto rows = m_races.rows.GetItems();
    if (std::erase_if(rows, [=](const auto& row) { return row->id == raceId; }))
        m_races.rows.UpdateItems(std::move(rows));
}

void RaceListNews::ChangeStatus(int raceId) {
    if (IsRaceExist(raceId)) {
        // Taken off the waiting list before the fetch, so that Recheck doesn't ask for the same
        // race each second.
        m_awaited.remove(raceId);
        m_fetches.Fetch(raceId, [this](const RaceDetailData& race) { Update(race); });
    } else if (_raceIdInserted.contains(raceId)) {
        // The race was inserted here but its row is gone for now, as after a change of page. One
        // timer serves all waiting races; a race that was never inserted is ignored.
        m_awaited << raceId;
        if (!m_recheck.IsRunning())
            m_recheck = m_races.Owner()->Every(SecondsBetweenRechecks, [this] { Recheck(); });
    }
}

void RaceListNews::Recheck() {
    // Runs over a copy of the ids, because ChangeStatus removes from the set and adds to it.
    for (const int raceId : m_awaited.values()) ChangeStatus(raceId);
    if (m_awaited.isEmpty()) m_recheck.Stop();
}

void RaceListNews::Update(const RaceDetailData& race) {
    for (const auto& row : m_races.rows.GetItems())
        if (row->id == race.id) RaceRow::TakeStatus(*row, race);
    m_races.rows.Refresh();
}

void RaceListNews::ReloadIfOwn(const RaceDetailData& race) {
    const int player = GameApp::Instance()->UserInfomation.id;
    // Without a known player the id may be 0, which would match a gate whose horse has no owner;
    // hence the check for an id above 0.
    const auto isOwn = [=](const Gate& gate) { return player > 0 && gate.horse.user.id == player; };
    if (std::ranges::any_of(race.gates, isOwn)) m_races.Reload();
}

bool RaceListNews::IsRaceExist(int raceId) const {
    return std::ranges::count(m_races.rows.GetItems(), raceId, &Record::id) > 0;
}

}  // namespace Trovenna
