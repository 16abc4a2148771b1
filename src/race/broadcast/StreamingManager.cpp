/*
 * Finds out which day of a tournament a special race belongs to and keeps that day's race count
 * and order for later scenes. The data comes either from a request of its own, where the first day
 * counts, or from an answer handed in, where the day is picked by weekday. Without a 200 and a
 * fitting day, the former values stay.
 */
#include "race/broadcast/StreamingManager.h"

#include "api/MainMenuApiHelper.h"
#include "api/records/TournamentRecords.h"
#include "base/DateTimeUtils.h"
#include "engine/data/Record.h"

namespace Trovenna {

void StreamingManager::StopCoroutines() {
    CountDownRaceToLiveCoroutine.Stop();
    CountDownSpecialRaceToLiveCoroutine.Stop();
}

void StreamingManager::GetTimeOpenData(int raceId, const Callback<>& callback) {
    // There is one slot, so a later call replaces the callback of an earlier one.
    m_onTimeOpenData = callback;
    MainMenuApiHelper::GetEventDayinfo(raceId, {this, &StreamingManager::OnGetTimeOpenData});
}

void StreamingManager::OnGetTimeOpenData(bool, int status, const QByteArray& body) {
    const auto days = ReadRecord<TournamentStatusResponse>(body).data.time_open;
    if (status != 200 || days.isEmpty()) return;
    TotalSpecialRace = days.first().total_race;
    DayOrderOfSpecialRace = days.first().day_order;
    m_onTimeOpenData();
}

void StreamingManager::OnGetTournamentStatus(int status, const QByteArray& body) {
    using DateTimeUtils::GetDateOfWeekShortString;
    if (status != 200) return;
    const QString today = GetDateOfWeekShortString(Device().time->UnixMilliseconds());
    for (const auto& day : ReadRecord<TournamentStatusResponse>(body).data.time_open) {
        // Short weekday names are compared, not dates, and the first match wins.
        if (GetDateOfWeekShortString(day.race_start_time) != today) continue;
        TotalSpecialRace = day.total_race;
        DayOrderOfSpecialRace = day.day_order;
        return;
    }
}

}  // namespace Trovenna
