/*
 * Holds guild data as the server sends it: guilds, members, farm horses, blacklisted horses and
 * levels. Lists come in three layers: a response with the code, a data part with the paging
 * numbers, and the rows in records. Single objects skip the paging layer, so GuildRecord and
 * GuildMemberRecord serve both in lists and alone. Parts are nested by value, so a part that
 * nothing has filled shows as a default and not as null. Roles stay text in the fields, and Role()
 * turns them into the enum when asked.
 */
#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"
#include "api/records/HorseRecords.h"
#include "api/records/ItemRecords.h"
#include "api/records/LendingRecords.h"

// Guilds with their members, farms, blacklists and levels.
namespace Trovenna {

/// Who may join.
struct GuildPolicy {
    bool need_approval = false;
    int total_race = 0;
};

struct MasterGuildLevel {
    int exp_to_level_up = 0;
    int id = 0;
    QString level;
    QString name;
    double level_up_cost = 0;
    int max_horse = 0;
    int max_manager = 0;
    int max_member = 0;
    int total_race = 0;
    double win_rate = 0;
};

struct GuildRecord {
    bool active = false;
    QString avatar;
    Career career;
    // The type marks this as seconds; a time kept as a plain number would be in milliseconds.
    UnixSeconds created;
    QString description;
    QString guild_master;
    int guild_master_id = 0;
    QString guild_tag;
    double guild_vault = 0;
    int id = 0;
    double join_fee = 0;
    // A number here, while the level inside master_guild_level is text, so the two cannot be
    // compared without a conversion.
    int level = 0;
    MasterGuildLevel master_guild_level;
    int max_vice_member = 0;
    QString name;
    QString nick_name;
    bool private_guild = false;
    double prize_zomi_old = 0;
    double prize_talin_old = 0;
    double prize_talin = 0;
    double prize_orva = 0;    // the guild's balances
    double profit_guild = 0;  // how the income is shared
    double profit_owner = 0;
    double profit_renter = 0;
    double profit_system = 0;
    QString role_in_guild;  // see Role()
    QString sub_avatar;
    int total_exp = 0;
    int total_horse = 0;
    int total_member = 0;
    GuildPolicy guild_policy;

    /// The signed-in player's role.
    GuildRole Role() const;
};

// The paging numbers are fields of their own beside the rows. Count the rows at hand with
// records.size(), not with limit or total.
struct GuildListData {
    int limit = 0;
    int page = 0;
    int total_page = 0;
    int total = 0;
    QList<GuildRecord> records;
};

struct GuildListResponse {
    int code = 0;
    GuildListData data;
};

struct GuildInformationResponse {
    int code = 0;
    GuildRecord data;
};

/// The data is the new guild's id.
struct CreateGuildResponse {
    int code = 0;
    // 0 is also the default, so the value alone does not tell whether an id has arrived.
    int data = 0;
};

/// What creating a guild takes.
struct GuildMasterData {
    bool can_create = false;
    double fee = 0;
    QList<QString> logos;
};

struct GuildMasterResponse {
    int code = 0;
    GuildMasterData data;
};

// Members

struct IncomeData {
    double profit_guild = 0;
    double profit_owner = 0;
    double profit_renter = 0;
    double profit_system = 0;
};

/// A member, an applicant or a player on the blacklist.
struct GuildMemberRecord {
    QString avatar;
    Career career;
    QString guild_logo;
    QString guild_name;
    QString guild_tag;
    int horse_in_guild = 0;
    int id = 0;
    IncomeData income;
    UnixSeconds join_date;
    bool vip_pass = false;
    QString role;  // see Role()
    int total_rented_horse = 0;
    int total_renter = 0;
    QString user_name;
    QString wallet_address;
    UnixSeconds date_submission;  // of an application
    UnixSeconds block_since;

    // Reads role, where GuildRecord::Role() reads role_in_guild; the enum is the same.
    GuildRole Role() const;
};

struct GuildMemberData {
    int limit = 0;
    int page = 0;
    int total_page = 0;
    int total = 0;
    QList<GuildMemberRecord> records;
};

struct GuildMemberResponse {
    int code = 0;
    GuildMemberData data;
};

struct GuildMemberDetailResponse {
    int code = 0;
    GuildMemberRecord data;
};

/// A row of the ranking window, made from members or horses.
struct GuildRankingData {
    QString avatar;
    int first_count = 0;
    int id = 0;
    int lose_count = 0;
    QString name;
    QString nickname;
    QString owner_name;
    int second_count = 0;
    QString sub_avatar;
    int third_count = 0;
    int total_number_of_races = 0;
    int win_count = 0;
    int total_horse_in_guild = 0;
    int total_horse_owner_in_guild = 0;
    // A row may stand for a horse or a member, so there is a flag for each, where other records
    // have a single vip_pass.
    bool isVipPassHorse = false;
    bool isVipPassMember = false;
    bool isNewRecord = false;
    QString gender;
    QString region;
};

// Farm

struct HorseRecord {
    QString avatar;
    bool equipped_boost_item = false;
    QString gender;
    int id = 0;
    int token_id = 0;
    QString name;
    QString racing_class;
    QString sub_avatar;
    QString run_type_code;
    QString characteristic;
    QList<WeaponData> weapon_items_equipped;
    QString hair_color;
    Msp msp_details;
    HorseBloodLine bloodline;
    QString region;
    bool is_new_record = false;
};

struct GuildFarmMyHorseRecord {
    Career career;
    HorseRecord horse;
    Guild horse_guild;
    int id = 0;
    QString lending_status;
    QString lending_type;
    Owner owner;
    // Held by value like the owner, so there is no null to test: a renter that was never filled
    // has id 0 and empty texts.
    Owner renter;
    UnixSeconds block_since;
};

struct GuildFarmMyHorseData {
    int limit = 0;
    int page = 0;
    int total_page = 0;
    int total = 0;
    QList<GuildFarmMyHorseRecord> records;
};

struct GuildFarmMyHorseResponse {
    int code = 0;
    GuildFarmMyHorseData data;
};

// Three shares only: the profit_system of GuildRecord and IncomeData has no field here.
struct GuildInfo {
    QString avatar;
    int id = 0;
    QString name;
    double profit_guild = 0;
    double profit_owner = 0;
    double profit_renter = 0;
};

struct GuildHorseDetailData {
    GuildInfo guild_info;
    // The full horse with levels, stats and abilities, not the short HorseRecord of the farm list.
    HorseDetailData horse;
    int id = 0;
    LendingInfo lending_info;
};

struct GuildHorseDetailResponse {
    int code = 0;
    GuildHorseDetailData data;
};

// Horse blacklist

struct GuildHorseBlacklistRecord {
    QString avatar;
    UnixSeconds block_since;
    HorseBloodLine bloodline;
    Career career;
    QString characteristic;
    int class_id = 0;
    QString racing_class;
    int experience = 0;
    QString gender;
    QString region;
    Guild guild;
    bool highlight = false;
    int id = 0;
    QString name;
    QString nickname;
    Owner owner;
    // An object with code and id; HorseRecord carries only the text, as run_type_code.
    RunType run_type;
    QString sub_avatar;
    int token_id = 0;
    // Typed as Owner, although HorseDetailData uses the smaller User for its field of this name.
    Owner user;
    bool vip_pass = false;
    bool is_new_record = false;
    bool equipped_boost_item = false;
    bool equipped_weapon_item = false;
    QString hair_color;
    QString tail_color;
    QList<WeaponData> weapon_items_equipped;
};

struct GuildHorseBlacklistData {
    int limit = 0;
    int page = 0;
    int total_page = 0;
    int total = 0;
    QList<GuildHorseBlacklistRecord> records;
};

struct GuildHorseBlacklistResponse {
    int code = 0;
    GuildHorseBlacklistData data;
};

// Levels

struct GuildUpgradingInfo {
    int id = 0;
    double discount_change_name_fees = 0;
    double discount_horse_level_up_fees = 0;
    double exp_bonus = 0;
    int exp_to_level_up = 0;
    int jp_creation_limit = 0;
    int kr_creation_limit = 0;
    QString level;
    double level_up_cost = 0;
    int max_horse = 0;
    int max_manager = 0;
    int max_member = 0;
    QString name;
    int total_race = 0;
    double win_rate = 0;
    double buff_attributes = 0;
};

// Both levels share one type, so they compare field by field: max_horse 20 at present and 30 next
// means room for 10 more.
struct GuildUpgradingData {
    GuildUpgradingInfo next_level;
    GuildUpgradingInfo present_level;
};

struct GuildUpgradingResponse {
    int code = 0;
    GuildUpgradingData data;
};

}  // namespace Trovenna
