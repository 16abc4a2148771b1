/*
 * Builds race rows and the two answers that carry them, a page of a list and a race on its own.
 * DetailOf turns a row into the fuller record, so a list and its detail can tell of the same race.
 * Times hang on a fixed moment, not on the device's clock.
 */
#pragma once

#include "api/records/RaceRecords.h"
#include "engine/data/Record.h"

namespace Trovenna {
using namespace engine;

/// A row of a race list. Neighbouring ids differ in nearly everything.
inline Record SampleRaceRow(int id, const QString& status = "OPEN") {
    static const QStringList names{
        "Sakura Sprint",    "Han River Derby",  "Emperor's Autumn Championship Stakes",
        "Lantern Handicap", "Morning Star Cup", "Namsan Mile"};
    constexpr qint64 Now = 1'700'000'000'000;
    Record race;
    race.id = id;
    race.name = names[id % names.size()];
    race.status = status;
    race.course.name = id % 2 ? "SEOUL" : "TOKYO";
    race.racing_class_name = id % 8 ? QString("Class %1").arg(id % 8) : "FreeStyle";
    // The product is taken before the remainder, so ids 1 to 4 give 1600, 2200, 2800 and 1000.
    race.distance = 1000 + id * 600 % 2400;
    race.field_type = id % 3 ? "TURF" : "DIRT";
    race.race_type = QStringList{"PAID", "FREE", "PAID", "FREE_PRIZE"}[id % 4];
    // Even ids are the PAID ones in the list above, so a fee and the type PAID go together: id 2
    // costs 10, id 3 nothing.
    race.entry_fee = id % 2 ? 0 : id * 5;
    race.total_prize = race.race_type == "FREE" ? 0 : id * 62.5;
    // Stays within 0 to 11, so a gate is left in each race: id 5 has 25 % 12 = 1.
    race.registered = id * 5 % 12;
    race.max_gate = 12;
    race.protected_race = id % 5 == 2;
    race.weather.name = QStringList{"CLEAR", "RAINY", "CLOUDY_NIGHT"}[id % 3];
    race.race_conditions.weather = race.race_conditions.doping = id % 4 == 3;
    race.close_at = Now - id * 900'000;
    race.start_at = Now + 95'000;
    race.end_at = race.start_at + 80'000;
    return race;
}

/// The server's answer with these rows.
inline QByteArray RacePage(const QList<Record>& races, int pageCount = 1) {
    // The reported total follows the page count and not the rows: three pages report 30 even when
    // `races` holds one.
    return WriteRecord(RaceListResponse{200, {races, 10, 1, pageCount * 10, pageCount}});
}

/// The race of a row, as the server tells it alone.
inline RaceDetailData DetailOf(const Record& row) {
    // The class, distance and surface are plain values in a row but sit inside records of their
    // own here. Prize, entries, weather and closing time are not carried over, so a test that
    // needs them must set them.
    RaceDetailData race;
    race.id = row.id;
    race.name = row.name;
    race.status = row.status;
    race.course = row.course;
    race.racing_class.name = row.racing_class_name;
    race.distance.distance = row.distance;
    race.field_type.type = row.field_type;
    race.race_type = row.race_type;
    race.entry_fee = row.entry_fee;
    race.special_race = row.special_race;
    race.max_gate = row.max_gate;
    race.start_at = row.start_at;
    race.end_at = row.end_at;
    return race;
}

// Takes the record as it is, so a test can change what DetailOf gave before it is written.
inline QByteArray RaceAnswer(const RaceDetailData& race) {
    return WriteRecord(RaceDetailResponse{200, race});
}

}  // namespace Trovenna
