/*
 * Turns races from pages and from single fetches into the same kind of row. FromDetail flattens a
 * detail record and ends in FromPage, so the rule for hidden races stands in one place.
 */
#include "kit/race/RaceRow.h"

#include "routes/MenuRoutes.h"

namespace Trovenna {

std::shared_ptr<Record> RaceRow::FromPage(const Record& race, int) {
    // Callers must expect null, which stands for a hidden race. Otherwise the row is a copy of its
    // own.
    return IsHiddenRace(race.name) ? nullptr : std::make_shared<Record>(race);
}

std::shared_ptr<Record> RaceRow::FromDetail(const RaceDetailData& race) {
    Record row;
    row.id = race.id;
    row.name = race.name;
    row.image = race.image;
    row.race_type = race.race_type;
    row.racing_class_name = race.racing_class.name;
    row.entry_fee = race.entry_fee;
    row.distance = race.distance.distance;
    row.total_prize = race.total_prize;
    row.field_type = race.field_type.type;
    row.course = race.course;
    row.protected_race = race.protected_race;
    row.special_race = race.special_race;
    row.weather = race.weather;
    row.race_conditions = race.race_conditions;
    row.author = race.author;
    row.background_music = race.background_music;
    row.legacy_data = race.legacy_data;
    row.jackpot = race.jackpot;
    row.guild = race.guild;
    // Shared with later updates, so a new row and a refreshed one take these fields alike.
    TakeStatus(row, race);
    return FromPage(row);
}

// Touches only status, registration, gates and times. A field that can change while the race goes
// on belongs here, since one copied only in FromDetail stays as it was when the row was made.
void RaceRow::TakeStatus(Record& row, const RaceDetailData& race) {
    row.status = race.status;
    row.registered = race.registered;
    row.min_gate = race.min_gate;
    row.max_gate = race.max_gate;
    row.close_at = race.close_at;
    row.start_at = race.start_at;
    row.real_start_at = race.real_start_at;
    row.end_at = race.end_at;
    row.count_down = race.count_down;
}

}  // namespace Trovenna
