#pragma once

#include <QList>
#include <QString>
#include <optional>

#include "api/records/RaceRecords.h"

// Races that players and guilds create. A field that may stay unset is std::optional and then travels as
// null.
namespace Trovenna {

enum class RaceStartType { DEFAULT, START_AFTER_OPEN, START_AT };

// Fees and limits

struct FeeCreateRacDetail {
    QString currency;
    double fee = 0;
};

struct FeeCreateRaceInfo {
    FeeCreateRacDetail paid;
    FeeCreateRacDetail free;
    FeeCreateRacDetail free_prize;
    QString region;
};

struct ListFeeCreeateRaceInfo {
    QList<FeeCreateRaceInfo> fee_create_race;
};

struct FeeCreeateRaceResponse {
    ListFeeCreeateRaceInfo data;
};

struct LimitRaceCanCreeateEachDayInfo {
    int count = 0;
    QString region;
};

struct ListLimitRaceCanCreeateEachDayByUserInfo {
    QList<LimitRaceCanCreeateEachDayInfo> race_creation_limit_by_regions;
};

struct LimitRaceCanCreeateEachDayByUserResponse {
    ListLimitRaceCanCreeateEachDayByUserInfo data;
};

struct GuildCreateRaceLimitInfo {
    int limit = 0;
    QString region;
};

struct GuildCreateRaceLimitResponse {
    int code = 0;
    QList<GuildCreateRaceLimitInfo> data;
};

// A player's race

struct PrizeInfo {
    int position = 0;
    double value = 0;
};

/// Times are UTC texts such as 2024-05-01T09:30:00.000Z.
struct CreateRaceSettings {
    std::optional<QString> course;  // TOKYO or SEOUL
    int distance = 0;
    double entry_fee = 0;
    std::optional<QString> field_type;
    std::optional<QString> name;
    std::optional<QString> start_type;  // a RaceStartType
    std::optional<QString> finished_at;
    int finished_after = 0;  // minutes
    std::optional<QString> race_open_at;
    int min_gate = 0;
    int max_gate = 0;
    std::optional<QString> password;
    std::optional<QList<PrizeInfo>> prize;
    std::optional<RaceConditionsInfo> conditions_request;
    std::optional<QString> race_type;
    std::optional<QString> race_class;
};

// A guild's race

struct RaceItemRewardDetail_BoosterDetail {
    int amount = 0;
    int booster_id = 0;
};

struct RaceItemRewardDetail_CurrencyDetail {
    double amount = 0;
    QString coin_type;
};

struct RaceItemRewardDetail_TicketDetail {
    int amount = 0;
    int ticket_id = 0;
};

struct RaceItemRewardDetail {
    QList<RaceItemRewardDetail_BoosterDetail> boosters;
    QList<RaceItemRewardDetail_CurrencyDetail> coins;
    QList<int> item_ids;
    QList<RaceItemRewardDetail_TicketDetail> tickets;
};

/// The items for one finishing position.
struct RaceItemRewardInfo {
    int position = 0;
    RaceItemRewardDetail value;
};

struct GuildCreateRaceSettings : CreateRaceSettings {
    std::optional<QList<RaceItemRewardInfo>> rewards;
};

/// What it takes to join the guild's races.
struct GuildCreateRaceConditionInfo {
    int horses_in_guild = 0;
    int total_race = 0;
};

struct GuildCreateRaceConditionResponse {
    int code = 0;
    GuildCreateRaceConditionInfo data;
};

}  // namespace Trovenna
