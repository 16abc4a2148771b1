#pragma once

#include <QList>
#include <QString>

// Rewards beside the prize money: for a jackpot, for a new record, and from the guild that gives a race. All
// three come in the same form.
namespace Trovenna {

// What a reward package holds

struct JackbotRaceReward_BoosterInfo {
    double amount = 0;
    QString attribute;
    QString boost_type;
    QString description;
    QString effect_type;
    QString img;
    int level = 0;
    QString name;
    QString rarity_type;
};

struct JackbotRaceReward_CurrencyInfo {
    double amount = 0;
    QString item_type;
};

struct JackbotRaceReward_TicketInfo {
    QString name;
    QString ticket_type;
    double amount = 0;
    QString img;
};

struct JackbotRaceReward_ItemsInfo {
    double amount = 0;
    QString body_part;
    QString description;
    QString img;
    int item_token = 0;
    QString name;
    QString rarity_type;
    QString set_name;
};

struct JackbotRaceRewardDetailInfo {
    QList<JackbotRaceReward_BoosterInfo> boosters;
    QList<JackbotRaceReward_CurrencyInfo> coins;
    QList<JackbotRaceReward_ItemsInfo> items;
    QList<JackbotRaceReward_TicketInfo> tickets;
};

struct JackbotRaceRewardDetailResponse {
    JackbotRaceRewardDetailInfo data;
};

// The same for a new record
using NewRecordReward_BoosterInfo = JackbotRaceReward_BoosterInfo;
using NewRecordReward_CurrencyInfo = JackbotRaceReward_CurrencyInfo;
using NewRecordReward_TicketInfo = JackbotRaceReward_TicketInfo;
using NewRecordReward_ItemsInfo = JackbotRaceReward_ItemsInfo;
using NewRecordRewardDetailInfo = JackbotRaceRewardDetailInfo;

struct NewRecordRewardDetailResponse {
    NewRecordRewardDetailInfo data;
};

// The same from a guild
using GuildRaceReward_BoosterInfo = JackbotRaceReward_BoosterInfo;
using GuildRaceReward_CurrencyInfo = JackbotRaceReward_CurrencyInfo;
using GuildRaceReward_TicketInfo = JackbotRaceReward_TicketInfo;
using GuildRaceReward_ItemsInfo = JackbotRaceReward_ItemsInfo;
using GuildRaceRewardDetailInfo = JackbotRaceRewardDetailInfo;

/// The reward for one finishing position.
struct GuildRaceRewardDetail {
    int position = 0;
    GuildRaceRewardDetailInfo reward_detail;
};

// The packages of a race, in short

struct JackpotRaceRewardPackageInfo {
    int id = 0;
    QString package_code;
};

struct JackpotRaceRewardSumInfo {
    double amount = 0;
    int id = 0;
    QString designated_item;
    QString parent_sub_type;
    QString rarity_type;
    QString item_type;
};

/// The jackpot for one finishing position.
struct JackpotRaceInfo {
    int position = 0;
    JackpotRaceRewardPackageInfo reward_package;
    QList<JackpotRaceRewardSumInfo> rewards_details;
};

using NewRecordRewardPackageInfo = JackpotRaceRewardPackageInfo;
using NewRecordRewardSumInfo = JackpotRaceRewardSumInfo;

struct NewRecordInfo {
    int horse_id = 0;
    NewRecordRewardPackageInfo reward_package;
    QList<NewRecordRewardSumInfo> rewards_details;
};

}  // namespace Trovenna
