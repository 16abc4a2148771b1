/*
 * Keeps the rows of one race list in step with the server. Open starts a fresh query, and Send
 * picks the endpoint for each request from the mode and past event set at that moment. A status
 * push leads to a fetch of the race, whose answer updates its row or adds a new one, while a
 * weather push is written straight into the rows. Close drops the answers still on their way
 * before it clears the rows.
 */
#include "farm/special/SpecialRaceList.h"

#include "api/MainMenuApiHelper.h"
#include "base/FunctionUtils.h"
#include "base/RaceStatus.h"
#include "farm/special/SpecialRaceEventDetailElement.h"
#include "farm/special/SpecialRaceState.h"
#include "kit/GameConstant.h"
#include "kit/race/RaceRow.h"
#include "routes/HubRoutes.h"
#include "routes/HubSignals.h"
#include "routes/SpecialRaceSignals.h"

namespace Trovenna {

SpecialRaceList::SpecialRaceList(Control* view, const QString& name)
    : PagedList(view, name, {.cellSize = 118, .spacing = 10}, Paging::Owner) {
    From(Send);
    WhenTapped([this](const auto& race) { OnClickViewDetail(race->id); });
    Signals::Get<OnLoadSpecialRaceStatusRealTime>().AddListener(
        this, &SpecialRaceList::LoadSpecialRaceStatusRealTime);
    Signals::Get<OnUpdateWeatherRealTimeSignal>().AddListener(this,
                                                              &SpecialRaceList::OnUpdateWeatherRealTime);
}

void SpecialRaceList::Send(const ParameterTable& query, const CallbackFor<RaceListResponse>& answer) {
    if (!SpecialRaceState::IsHistory())
        MainMenuApiHelper::GetCurrentEventList(query, answer);
    else if (SpecialRaceState::IsPastEventOpen())
        MainMenuApiHelper::GetRaceListInEvent(SpecialRaceEventDetailElement::CurrentEventId, query, answer);
    else
        MainMenuApiHelper::GetEventHistoryList(query, answer);
}

// Closes first, so that no answer meant for the day before lands in the new list. A day given as "
// day 2" is asked for as "DAY 2".
void SpecialRaceList::Open(const QString& dayOrder) {
    Close();
    SetShown(true);
    Start({{"limit", 12},
           {"page", 0},
           {"dayOrder", dayOrder.trimmed().toUpper()},
           {"sort", "your_race_status-asc"}});
}

void SpecialRaceList::Close() {
    SetShown(false);
    m_fetches.DropAll();
    m_opening.Drop();
    Clear();
}

// The pointer belongs to rows and is for use at once, not for keeping; it is null when the race is
// not listed.
Record* SpecialRaceList::Find(int raceId) const {
    const auto row = std::ranges::find(rows.GetItems(), raceId, &Record::id);
    return row != rows.GetItems().end() ? row->get() : nullptr;
}

void SpecialRaceList::LoadSpecialRaceStatusRealTime(const RaceStatusDetail& push) {
    if (!IsInSight()) return;
    // In the history mode a push matters just for a race already listed. In the current mode a
    // status step before WAITING can also bring in a new one.
    const bool isNew =
        !SpecialRaceState::IsHistory() &&
        FunctionUtils::GetStatusStep(push.newStatus) < FunctionUtils::GetStatusStep(RaceStatus::WAITING);
    if (isNew || Find(push.raceId))
        m_fetches.Fetch(push.raceId,
                        [=, this](const RaceDetailData& race) { OnGetRaceDataForRealTime(race, isNew); });
}

void SpecialRaceList::OnGetRaceDataForRealTime(const RaceDetailData& race, bool isNew) {
    if (Record* row = Find(race.id)) {
        RaceRow::TakeStatus(*row, race);
        rows.Refresh();
        for (SpecialRaceDetailElement* cell : rows.LiveCells())
            if (cell->RaceId() == race.id) cell->ChangeStatus();
        return;
    }
    const auto row = RaceRow::FromDetail(race);
    // The push did not pass through the query, so the search text is checked here, ignoring case:
    // with "star" searched for, a race named "Lone Star" is added and "Comet" is not.
    if (!isNew || !row || !race.name.contains(query.Value("search").ToText(), Qt::CaseInsensitive)) return;
    auto races = rows.GetItems();
    races.push_back(row);
    rows.UpdateItems(std::move(races));
}

void SpecialRaceList::OnUpdateWeatherRealTime(const WeatherRecord& weather) {
    if (!IsInSight()) return;
    // Races in other statuses keep the weather they have.
    for (const auto& race : rows.GetItems())
        if (race->status == RaceStatus::OPEN || race->status == RaceStatus::SCHEDULE) race->weather = weather;
    rows.Refresh();
}

void SpecialRaceList::OnClickViewDetail(int raceId) {
    const auto open = [](const RaceDetailData& race) {
        MainMenuRaceDetailProperties detail(race, false, true);
        detail.Title = SpecialRaceState::IsHistory() ? GameConstant::TITLE_RACE_HISTORY_DETAIL
                                                     : GameConstant::TITLE_CURRENT_RACE_DETAIL;
        Trovenna::Show<OnShowMainMenuRaceDetailWindow>(detail);
    };
    MainMenuApiHelper::GetRaceById(raceId, m_opening.Into(Reading::Covered, open));
}

}  // namespace Trovenna
