#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"
#include "api/records/ItemRecords.h"
#include "api/records/NewRecordRecords.h"
#include "api/records/RaceHorseRecords.h"
#include "api/records/RewardRecords.h"
#include "api/records/WeatherRecords.h"

// Races: the lists, one race with its gates, and what the server pushes while it fills up.
namespace Trovenna {

// What a race is like

struct Course {
    int id = 0;
    QString name;
    QString city;
    QString country;
};

/// Which conditions count in the race.
struct RaceConditionsInfo {
    bool field = false;
    bool distance = false;
    bool weather = false;
    bool characteristic = false;
    bool attribute = false;
    bool doping = false;
    bool armor = false;
    bool skin = false;
};

/// The player who created the race.
struct RaceAuthorUser {
    QString avatar;
    int id = 0;
    QString name;
    QString public_address;
};

struct Distance {
    int id = 0;
    int distance = 0;  // metres
};

struct FieldType {
    int id = 0;
    QString type;
};

struct RacingClass {
    int id = 0;
    QString name;
};

// Lists

/// A row of a race list.
struct Record {
    int id = 0;
    QString name;
    QString image;
    QString race_type;
    QString racing_class_name;
    int registered = 0;  // horses in the gates
    int max_gate = 0;
    int min_gate = 0;
    double entry_fee = 0;
    int distance = 0;
    double total_prize = 0;
    QString field_type;
    QString status;
    Course course;
    qint64 public_at = 0;
    qint64 end_at = 0;
    qint64 close_at = 0;
    qint64 start_at = 0;
    qint64 real_start_at = 0;
    qint64 count_down = 0;
    bool protected_race = false;  // asks for a password
    QString race_no;
    bool special_race = false;
    WeatherRecord weather;
    RaceConditionsInfo race_conditions;
    RaceAuthorUser author;
    QString background_music;
    bool legacy_data = false;  // paid in ORVA and TALIN, not in their new forms
    bool jackpot = false;
    GuildCreateRaceDescriptionInfo guild;
};

struct RaceListData {
    QList<Record> records;
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
};

struct RaceListResponse {
    int code = 0;
    RaceListData data;
};

// One race

struct Horse {
    int id = 0;
    User user;
    int token_id = 0;
    QString name;
    QString avatar;
    QString sub_avatar;
    int racing_point = 0;
    int experience = 0;
    QString gender;
    QString region;
    HorseBloodLine bloodline;
    Career career;
    Guild guild;
    bool highlight = false;
    bool vip_pass = false;
    bool is_new_record = false;
    QList<WeaponData> weapon_items_equipped;
};

struct Gate {
    int experience_received = 0;
    int race_position = 0;
    bool received = false;
    QString gate;
    Horse horse;

    /// An empty gate.
    bool IsNull() const { return horse.id == 0; }
    /// Sorts gates by placing; those without one come last.
    int RacePosition() const;
};

struct RaceHorse {
    int race_position = 0;
    QString gate;
    bool received = false;
    Horse horse;
};

struct RacePrize {
    int position = 0;
    double prize = 0;
};

struct RaceDetailData {
    int id = 0;
    Course course;
    NewRecordHolderInfo current_record_holder;
    qint64 public_at = 0;
    qint64 start_at = 0;
    qint64 count_down = 0;
    qint64 end_at = 0;
    qint64 close_at = 0;
    QString name;
    QString image;
    QString race_type;
    RacingClass racing_class;
    Distance distance;
    FieldType field_type;
    bool protected_race = false;
    double total_prize = 0;
    double entry_fee = 0;
    QString racecourse_type;  // names the course's scenery
    QString race_blockchain_url;
    bool special_race = false;
    QString race_no;
    WeatherRecord weather;
    RaceConditionsInfo race_conditions;
    RaceAuthorUser author;
    GuildCreateRaceDescriptionInfo guild;
    QString background_music;
    bool legacy_data = false;  // paid in ORVA and TALIN, not in their new forms
    QString status;
    qint64 count_down_cancel = 0;
    QList<Gate> gates;
    int registered = 0;
    bool had_joined = false;  // the player has a horse in it
    QList<RaceHorse> race_horses;
    QList<RacePrize> race_prizes;
    bool jackpot = false;
    QList<JackpotRaceInfo> jackpot_detail;
    QList<NewRecordInfo> new_record_detail;
    QList<GuildRaceRewardDetail> guild_reward_detail;
    RaceResData race_data;
    qint64 current_time = 0;  // the server's clock when it answered
    qint64 real_start_at = 0;
    qint64 finished_at = 0;
    int finished_after = 0;
    int min_gate = 0;
    int max_gate = 0;
    QString start_type;
};

struct RaceDetailResponse {
    int code = 0;
    RaceDetailData data;
};

// Pushed by the server

struct RaceStatusDetail {
    int raceId = 0;
    QString lastStatus;
    QString newStatus;
    QString cancelBy;
};

struct RaceGateStatus {
    int raceId = 0;
    int total = 0;
    int horseId = 0;
    int raceClass = 0;
    int userId = 0;
    QString gate;
    QString type;
};

// Results

struct RacePosition {
    int race_position = 0;
    int horse_id = 0;
    QString gate;
};

struct WinnerReward {
    bool is_jackpot = false;
    bool is_new_record = false;
};

struct RevealPositionsData {
    RacePosition winner;
    WinnerReward reward_winner;
    QList<RacePosition> race_positions;
};

struct RevealPositionsResponse {
    int code = 0;
    RevealPositionsData data;
};

/// Where the result stands on the blockchain.
struct RaceResultContractData {
    QString contract_url;
    QString detail_url;
};

struct RaceResultContractResponse {
    int code = 0;
    RaceResultContractData data;
};

// Race types and entered horses

struct CheckHorseInRaceData {
    bool is_in_race = false;
};

struct CheckHorseInRaceRespone {
    int code = 0;
    CheckHorseInRaceData data;
};

struct RaceTypeInfo {
    QString description;
    bool has_fee = false;
    bool has_reward = false;
    QString name;
};

struct RaceTypeInfoResponse {
    int code = 0;
    QList<RaceTypeInfo> data;
};

// The past races of a horse

struct RaceHistoryCourse {
    int id = 0;
    QString name;
    QString country;
    QString city;
};

struct HorseRaceHistoryRecord {
    QString persistence_id;
    int race_id = 0;
    int race_horses_id = 0;
    QString race_name;
    double race_date = 0;
    QString country;
    QString city;
    QString race_class;
    int distance = 0;
    int race_position = 0;
    double entry_fee = 0;
    double prize = 0;
    double total_prize = 0;
    RaceHistoryCourse race_course;
    bool legacy_data = false;
    bool jackpot = false;
    RaceConditionsInfo race_conditions;
    QString field_type;
};

struct HorseRaceHistoryData {
    int total = 0;
    int limit = 0;
    int total_page = 0;
    int page = 0;
    QList<HorseRaceHistoryRecord> records;
};

struct HorseRaceHistoryResponse {
    int code = 0;
    HorseRaceHistoryData data;
};

}  // namespace Trovenna
