/*
 * Shows records from two sides, each in pages: the horse with its record nested inside, and the
 * record with its horse and race laid flat. RaceRecords.h takes the flat form for the current
 * holder of a race's record.
 */
#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"
#include "api/records/HorseRecords.h"
#include "api/records/ItemRecords.h"

// New records: the horses that hold one, and what they ran.
namespace Trovenna {

struct NewRecordDetailInfo {
    int distance = 0;
    QString field_type;
    QString race_class;
    // A float holds whole milliseconds exactly up to 16,777,216, over four and a half hours; 90500
    // means 90.5 seconds.
    float race_time = 0;  // ms
    UnixSeconds record_date;
};

/// A horse that holds a record; owner and user are names.
struct HorseNewRecordInfo {
    int id = 0;
    QList<HorseAbility> ability;
    // Spelled as one word here but blood_line in LendingRecord; the description exposes field
    // names as they are written.
    HorseBloodLine bloodline;
    QString characteristic;
    bool equipped_boost_item = false;
    QString gender;
    Guild guild;
    QString hair_color;
    QString horse_avatar;
    QString horse_name;
    QString horse_nickname;
    // Distance, class and time of the record run are in here, not among the horse's own fields.
    NewRecordDetailInfo new_record_info;
    QString owner;
    int owner_id = 0;
    QString owner_guild_tag;
    int rank = 0;
    QString region;
    QString run_type;
    QString sub_avatar;
    int token_id = 0;
    QString user;
    bool vip_pass = false;
    QList<WeaponData> weapon_items_equipped;
};

struct ListHorseNewRecordsInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<HorseNewRecordInfo> records;
};

struct HorseNewRecordResponse {
    int code = 0;
    ListHorseNewRecordsInfo data;
};

// Carries race_id and race_name, which NewRecordDetailInfo lacks, but neither abilities nor
// equipment.
struct NewRecordHolderInfo {
    int distance = 0;
    QString field_type;
    QString horse_avatar;
    QString sub_avatar;
    int horse_id = 0;
    QString horse_name;
    int race_id = 0;
    QString race_name;
    QString racing_class;
    UnixSeconds record_date;
    // The counterpart of race_time in NewRecordDetailInfo, under another name.
    float record_time = 0;  // ms
    QString region;
    int token_id = 0;
    int user_id = 0;
};

struct HorseNewRecordHolderInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<NewRecordHolderInfo> records;
};

struct HorseNewRecordHolderResponse {
    int code = 0;
    HorseNewRecordHolderInfo data;
};

}  // namespace Trovenna
