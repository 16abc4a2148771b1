/*
 * Plain data for the horses in a stable, the course of a tournament, the history of special race
 * events, and a short status message. The stable and history lists come in pages inside a response
 * that pairs a code with its data, while the realtime message stands alone without such a wrapper.
 * Plain numbers start at 0 and flags at false, so a new record holds no indeterminate values.
 */
#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"
#include "api/records/ItemRecords.h"

// The tournaments of the special races and the stables where their horses wait.
namespace Trovenna {

struct StableRecord {
    QString avatar;
    QString racing_class;
    QString horse_gender;
    int horse_id = 0;
    QString horse_name;
    int id = 0;
    qint64 in_stable_date = 0;
    QString sub_avatar;
    int token_id = 0;
    int tournament_id = 0;
    QString race_no;
    qint64 race_start_time = 0;
    bool equipped_boost_item = false;
    QString run_type;
    QString run_type_code;
    QString hair_color;
    QString tail_color;
    HorseBloodLine bloodline;
    QString characteristic;
    bool vip_pass = false;
    bool is_new_record = false;
    QList<WeaponData> weapon_items_equipped;
    Career career;
    QString region;
};

struct StableData {
    QList<StableRecord> records;
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
};

struct HorseInStableResponse {
    int code = 0;
    StableData data;
};

/// The course of one event in time.
struct TournamentStatusData {
    /// One race day of the event.
    struct TournamentStatusTimeOpenData {
        // Shares its name with a field of the enclosing struct, but is a separate value kept for
        // each entry of time_open.
        qint64 race_start_time = 0;
        int total_race = 0;
        QString day_order;
    };

    qint64 event_end_time = 0;
    int id = 0;
    qint64 lock_farm_time = 0;
    qint64 event_open_time = 0;
    qint64 race_start_time = 0;
    qint64 public_event_time = 0;
    qint64 create_time = 0;
    qint64 race_time_waiting = 0;
    QString tournament_status;
    // The nested type has to be declared above this line, since the list names it.
    QList<TournamentStatusTimeOpenData> time_open;
};

struct TournamentStatusResponse {
    int code = 0;
    TournamentStatusData data;
};

struct SpecialRaceEventHistoryRecord {
    int calculate_race_time = 0;
    qint64 create_time = 0;
    bool current = false;
    // This field and the next have a type of their own, unlike the qint64 times around them. The
    // date helpers that take a qint64 expect milliseconds, so such a value goes through
    // Milliseconds() or through the overloads for UnixSeconds.
    UnixSeconds event_end_time;
    UnixSeconds event_open_time;
    int id = 0;
    qint64 lock_farm_time = 0;
    qint64 public_event_time = 0;
    qint64 race_start_time = 0;
    int race_time_waiting = 0;
    bool scheduled = false;
    int total_horse = 0;
    int total_horse_in_race = 0;
    int total_race = 0;
};

struct SpecialRaceEventHistoryData {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<SpecialRaceEventHistoryRecord> records;
};

struct SpecialRaceEventHistoryResponse {
    int code = 0;
    SpecialRaceEventHistoryData data;
};

/// Pushed by the server when an event moves on.
struct TournamentStatusDataRealTime {
    // Wider than the int id in TournamentStatusData; comparing the two widens the int, while
    // storing this one in an int could cut it.
    qint64 id = 0;
    QString status;
};

}  // namespace Trovenna
