/*
 * Plain data for a guild's reward packages: pages of them, a single one, the form for adding one,
 * and the items, rarities and pictures to choose from. Each response pairs a code with its data,
 * and the paged answer nests from page to package to detail line. Plain numbers start at 0 and
 * flags at false, so a new record holds no indeterminate values.
 */
#pragma once

#include <QList>
#include <QMap>
#include <QString>
#include <optional>

// The reward packages that a guild prepares for its races.
namespace Trovenna {

/// One line of a package.
struct GuildRewardPackageDetail {
    int id = 0;
    double amount = 0;
    // Here and in the next three fields, an empty optional means that no value was given, which
    // stays distinct from an empty text.
    std::optional<QString> designated_item;
    std::optional<QString> item_type;
    std::optional<QString> parent_sub_type;
    std::optional<QString> rarity_type;
};

struct GuildRewardPackageSettingRecord {
    int id = 0;
    double coin_num = 0;
    double nft_num = 0;
    double non_nft_num = 0;
    double ticket_num = 0;
    int reward_total = 0;
    int rewarded_total = 0;
    bool current = false;
    QString description;
    QString package_code;
    QList<GuildRewardPackageDetail> rewards_package_dto_list;
};

struct GuildRewardPackageSettingInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<GuildRewardPackageSettingRecord> records;
};

struct GuildRewardPackageSettingResponse {
    int code = 0;
    GuildRewardPackageSettingInfo data;
};

// Holds the same record type as the paged list, so a field added to
// GuildRewardPackageSettingRecord appears in both answers.
struct GuildRewardPackageDetailResponse {
    int code = 0;
    GuildRewardPackageSettingRecord data;
};

struct GuildRewardPackageInfoToAdd {
    int guild_id = 0;
    std::optional<QString> package_code;
    // No list at all and a list without lines are two different states here.
    std::optional<QList<GuildRewardPackageDetail>> rewards_detail_request_dtos;
};

// What may go into a package

struct ItemRewardMasterDataResponse {
    int code = 0;
    QList<QString> data;
};

struct RewardSettingRarityTypeInfo {
    QString code;
    QString display;
    QString name;
};

struct RewardSettingRarityTypeResponse {
    int code = 0;
    QList<RewardSettingRarityTypeInfo> data;
};

/// The picture of each item by the item's name.
struct CollectionAvatarUrlResponse {
    int code = 0;
    QMap<QString, QString> data;
};

}  // namespace Trovenna
