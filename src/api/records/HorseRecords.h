#pragma once

#include <QList>
#include <QString>

#include "api/records/CommonRecords.h"
#include "api/records/ItemRecords.h"

// Horses with their levels, stats and abilities, what their care costs, and the leaderboards.
namespace Trovenna {

struct HorseItemEquippedData;

// Parts of a horse

struct Level {
    int id = 0;
    int level = 0;
    int total_exp = 0;
    int exp_to_level_up = 0;
    int max_level = 0;
    int ability_point = 0;
    int total_ability_point = 0;
    double level_up_cost = 0;
    bool can_level_up = false;
};

struct HorseStats {
    QString stats_type;  // SPEED, STAMINA, IQ, SPIRIT, MUSCLE or AGILITY
    int init_value = 0;
    int current_value = 0;
    QString stat_rank;
};

struct HorseAbility {
    QString abilities_code;
    QString description;
    int id = 0;
    int level = 0;
    QString name;
    QString name_en;
    QString parameters;
};

struct HorseSkill {
    QString description;
    int id = 0;
    QString name;
    QString parameters;
    QString skill_code;
};

struct RunType {
    QString code;
    int id = 0;
};

/// What the composed picture of a horse is made from; no answer holds it.
struct HorseSubData {
    int id = 0;
    QString sub_avatar;
    QString own_status;
    bool isEquippingDoping = false;
    bool isEquippingArmor = false;
};

// A horse

struct HorseDetailData {
    bool active = false;
    QString animation;
    QString avatar;
    HorseBloodLine bloodline;
    Career career;
    int current_energy = 0;
    int experience = 0;
    QString characteristic;
    QString characteristic_display;
    QString gender;
    QString region;  // TOKYO or SEOUL
    int id = 0;
    QList<int> last_races_position;
    Level level;
    QList<HorseAbility> list_horse_ability;
    QList<HorseSkill> list_horse_skill;
    QList<HorseStats> list_horse_stats;
    QList<BoostEquippedData> boost_items_equipped;
    QList<WeaponData> weapon_items_equipped;
    ItemSet item_set;
    int max_energy = 0;
    QString model;
    QString racing_class;
    int racing_point = 0;
    qint64 remaining_time_to_next_energy = 0;
    QString run_type;
    QString run_type_code;
    QString sound;
    int stats_point_remain = 0;  // still to spend
    QString sub_avatar;
    int token_id = 0;  // the NFT token
    User user;
    QString own_status;  // OWNER, LENDING or GUILD
    QString body_pattern;
    QString hair_color;
    QString tail_color;
    QString name;
    QString board_image_url;
    QString chain_owner_address;
    Owner owner;
    Guild guild;
    bool highlight = false;
    bool equipped_boost_item = false;
    bool reset_point_stat = false;
    bool in_race_live = false;
    bool is_new_record = false;
    UnixSeconds block_since;
    Msp msp_details;

    /// The name, shortened for narrow places.
    QString Name() const;
    /// Whether the horse belongs to the signed-in player.
    bool isMine() const;
    /// Puts on what the horse wore in a race.
    void SetWeaponEquipped(const HorseItemEquippedData& equipped);
};

struct HorseDetailResponse {
    int code = 0;
    HorseDetailData data;
};

struct HorseDetailListData {
    int limit = 0;
    int page = 0;
    QList<HorseDetailData> records;
    int total = 0;
    int total_page = 0;
};

struct HorseDetailListDataResponse {
    int code = 0;
    HorseDetailListData data;
};

// Stat points

/// Points that the player adds to one stat.
struct PointUpdate {
    QString stats_type;
    int point = 0;
};

/// The rank of a stat between two values.
struct StatInfo {
    float min = 0;
    float max = 0;
    QString rank;
};

struct StatType {
    QList<StatInfo> SPEED;
    QList<StatInfo> STAMINA;
    QList<StatInfo> IQ;
    QList<StatInfo> SPIRIT;
    QList<StatInfo> MUSCLE;
    QList<StatInfo> AGILITY;
};

struct horseStat {
    int code = 0;
    StatType data;
};

// Fees

struct HorseFeeDetail {
    bool enough = false;  // whether the balance covers the fee
    double fee = 0;
};

struct HorseFeeResponse {
    int code = 0;
    HorseFeeDetail data;
};

struct ResetHorseStatsPointFeeDetail {
    QString currency;
    double fee = 0;
};

/// Horses from Tokyo and from Seoul pay apart.
struct ResetHorseStatsPointFee {
    ResetHorseStatsPointFeeDetail fee_for_reset_point_jp;
    ResetHorseStatsPointFeeDetail fee_for_reset_point_kr;
};

struct ResetHorseStatsPointFeeResponse {
    int code = 0;
    ResetHorseStatsPointFee data;
};

// Leaderboards

struct UserLeaderBoard {
    int user_rank = 0;
    QString owner_avatar;
    int owner_id = 0;
    QString owner_name;
    int first_count = 0;
    int second_count = 0;
    int third_count = 0;
    int win_count = 0;
    int lose_count = 0;
    Guild guild;
    bool vip_pass = false;
};

struct UserPeriodData {
    int total = 0;
    int limit = 0;
    int total_page = 0;
    int page = 0;
    QList<UserLeaderBoard> records;
};

struct UserLeaderBoardResponse {
    int code = 0;
    UserPeriodData data;
};

struct UserRankResponse {
    int code = 0;
    UserLeaderBoard data;
    static constexpr bool MayBeNull = true;  ///< of who has won nothing
};

struct HorseLeaderBoard {
    int id = 0;
    QString horse_avatar;
    QString sub_avatar;
    QString horse_name;
    QString owner;  // the owner's name
    QString owner_guild_tag;
    int owner_id = 0;
    int racing_point = 0;
    int first_count = 0;
    int second_count = 0;
    int third_count = 0;
    int win_count = 0;
    int lose_count = 0;
    Guild guild;
    bool vip_pass = false;
    bool is_new_record = false;
    HorseBloodLine bloodline;
    QString characteristic;
    QString run_type;
    QString region;
    QString gender;
    QList<HorseAbility> ability;
};

struct HorsePeriodData {
    int total = 0;
    int limit = 0;
    int total_page = 0;
    int page = 0;
    QList<HorseLeaderBoard> records;
};

struct HorseLeaderBoardResponse {
    int code = 0;
    HorsePeriodData data;
};

}  // namespace Trovenna
