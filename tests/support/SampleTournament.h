/*
 * Builds the answers of the tournament screens: the event and its stage, the farm, the player's
 * own horses, past events and the races of a day. The event and the day's races are timed from the
 * device's clock, so that clock must be set before they are built; the farm and past events use
 * fixed dates. InCell then reaches into the list cells that show these records.
 */
#pragma once

#include "api/records/LendingRecords.h"
#include "api/records/TournamentRecords.h"
#include "engine/World.h"
#include "engine/controls/List.h"
#include "support/SampleHorse.h"
#include "support/SampleRace.h"

namespace Trovenna {

/// A tournament whose next stage begins in so many seconds.
inline QByteArray TournamentAnswer(const QString& stage, qint64 secondsLeft = 7200,
                                   const QList<int>& racesByDay = {5, 1}) {
    // Works back from the next stage to the opening, as stages lie three hours apart. POOL_OPEN
    // with 7200 seconds left has index 1: the next stage is two hours ahead, so the event opened
    // one hour ago and the farm locks at opening plus three, again two hours ahead.
    constexpr qint64 Hour = 3600 * 1000;
    const qint64 next = Device().time->UnixMilliseconds() + secondsLeft * 1000;
    const qint64 openAt =
        next -
        QStringList{"PENDING", "POOL_OPEN", "SELECTION_HORSE", "SCHEDULE_PUBLIC"}.indexOf(stage) * 3 * Hour;
    TournamentStatusData event{.event_end_time = openAt + 50 * Hour,
                               .id = 46,
                               .lock_farm_time = openAt + 3 * Hour,
                               .event_open_time = openAt,
                               .public_event_time = openAt + 6 * Hour,
                               .tournament_status = stage};
    // The first day starts seven hours after the opening and the second a day later, at 31, both
    // before the end at 50.
    for (int day = 0; day < racesByDay.size(); ++day)
        event.time_open.append(
            {openAt + (7 + 24 * day) * Hour, racesByDay[day], QString("day_%1").arg(day + 1)});
    return WriteRecord(TournamentStatusResponse{200, event});
}

/// A page of a farm of so many horses. Their second rate is not that of their first three places.
inline QByteArray FarmPage(int total) {
    // Pages of 50 are rounded up, so 51 horses make 2 pages and none make 0. At most 12 rows are
    // written however large the total.
    StableData page{.total = total, .total_page = (total + 49) / 50};
    for (int number = 1; number <= std::min(total, 12); ++number) {
        // Some numbers stand out: 2 has no race, 3 carries a booster and 4 has a new record.
        const HorseDetailData horse = SampleHorse(number);
        page.records.append(
            {.avatar = horse.avatar,
             .racing_class = horse.racing_class,
             .horse_gender = horse.gender,
             .horse_id = number,
             .horse_name = horse.name,
             .in_stable_date = 1'699'990'000'000 - number * 731'000,
             .tournament_id = 46,
             .race_no = number == 2 ? "NONE" : QString("%1R").arg(number),
             .race_start_time = 1'700'049'600'000,
             .equipped_boost_item = number == 3,
             .bloodline = horse.bloodline,
             .is_new_record = number == 4,
             .career = {.total_number_of_races = 8, .win_count = 3, .first_count = 2, .second_count = 4},
             .region = horse.region});
    }
    return WriteRecord(HorseInStableResponse{200, page});
}

/// A page of ten of the player's horses.
inline QByteArray OwnHorsesPage(int total, int number = 1) {
    // Horse ids go on across pages: with 13 horses, page 2 holds 11 to 13. A page past the end is
    // empty but still reports the total.
    HorseDetailListData page{.total = total, .total_page = (total + 9) / 10};
    for (int id = number * 10 - 9; id <= std::min(total, number * 10); ++id) {
        page.records << SampleHorse(id);
        page.records.last().owner.name = "Ana";
    }
    return WriteRecord(HorseDetailListDataResponse{200, page});
}

// The second part of the answer stays empty, so only the horse itself is told.
inline QByteArray FarmHorseAnswer(const HorseDetailData& horse) {
    return WriteRecord(LendingDetailResponse{200, {horse, {}}});
}

// Always the first page, newest event first: ids count down from the total and stop after 20 or at
// 1.
inline QByteArray PastEventsPage(int total) {
    SpecialRaceEventHistoryData page{.total = total, .total_page = (total + 19) / 20};
    for (int id = total; id > std::max(0, total - 20); --id) {
        // Each older event opened exactly one week earlier and lasted 50 hours.
        const qint64 openAt = 1'699'704'000 - (total - id) * 7 * 24 * 3600;
        page.records.append({.event_end_time = UnixSeconds(openAt + 50 * 3600),
                             .event_open_time = UnixSeconds(openAt),
                             .id = id,
                             .total_horse = 80 + id * 37 % 90,
                             .total_horse_in_race = 72,
                             .total_race = 6 + id % 5});
    }
    return WriteRecord(SpecialRaceEventHistoryResponse{200, page});
}

/// The first races of a day.
inline QByteArray SpecialRacesPage(const QStringList& statuses) {
    QList<Record> races;
    for (const QString& status : statuses) {
        // The id is the place in the list, counted from 1, so the third status belongs to race
        // "3R".
        Record race = SampleRaceRow(int(races.size()) + 1, status);
        race.race_no = QString("%1R").arg(race.id);
        race.special_race = true;
        race.protected_race = false;
        race.jackpot = race.id == 4;
        race.registered = 12;
        // Race 1 starts in 30 seconds and each later one four minutes after the one before, so
        // race 3 starts in eight and a half minutes.
        race.start_at = Device().time->UnixMilliseconds() + 30'000 + (race.id - 1) * 240'000;
        races << race;
    }
    return RacePage(races);
}

/// A control of the cell that shows this place of a list.
template <class T, class CellType>
T& InCell(int index, const QString& name) {
    // Only active cells count. A control with the right name but another type than T ends in
    // std::bad_cast, not in the error below.
    for (CellType* cell : World::Current().FindAll<CellType>())
        if (cell->IsActive() && cell->Index() == index)
            for (Control* control : cell->Controls())
                if (control->Name() == name) return dynamic_cast<T&>(*control);
    throw std::runtime_error("There is no cell with " + name.toStdString());
}

}  // namespace Trovenna
