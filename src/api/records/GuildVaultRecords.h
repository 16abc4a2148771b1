/*
 * Describes a guild's vault from both sides: what it holds and what is given to it. Coins,
 * boosters, items and tickets each have their own rows, wrapped in a page and then in a response
 * with the code. Donation bodies name the guild and keep the gift itself in an optional, so a gift
 * that was never set differs from an empty one. The server's answer to a donation is a transaction
 * with its nonce and signature parts.
 */
#pragma once

#include <QList>
#include <QString>
#include <optional>

#include "api/records/CommonRecords.h"
#include "api/records/ItemRecords.h"
#include "api/records/RaceCreationRecords.h"
#include "engine/data/Decimal.h"

// What a guild keeps in its vault, and who gave it.
namespace Trovenna {

// Coins

struct GuildVaultCoinRewardRecord {
    double in_use = 0;
    QString coin_type;
    double quantity = 0;
    double total_reward = 0;
};

struct GuildVaultCoinRewardInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<GuildVaultCoinRewardRecord> records;
};

struct GuildVaultCoinRewardResponse {
    int code = 0;
    GuildVaultCoinRewardInfo data;
};

// Boosters

struct GuildVaultNonNftRewardRecord {
    int booster_id = 0;
    int in_use = 0;
    QString name;
    int quantity = 0;
    int total_reward = 0;
    QString type;
    QString img;
};

struct GuildVaultNonNftRewardInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<GuildVaultNonNftRewardRecord> records;
};

struct GuildVaultNonNftRewardResponse {
    int code = 0;
    GuildVaultNonNftRewardInfo data;
};

// Items

struct GuildVaultNftRewardRecord {
    int in_use = 0;
    QString body_part;
    QString set_name;
    QString rarity_type;
    int quantity = 0;
    int total_reward = 0;
};

struct GuildVaultNftRewardInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<GuildVaultNftRewardRecord> records;
};

struct GuildVaultNftRewardResponse {
    int code = 0;
    GuildVaultNftRewardInfo data;
};

struct GuildVaultNftDetailRecord {
    int id = 0;
    bool active = false;
    QString body_part;
    QString description;
    EffectData effect;
    QString img;
    int item_set_id = 0;
    int item_token = 0;
    QString material_type;
    QString model_name;
    QString name;
    QString own_status;
    Owner owner;
    Owner user;
    QString rarity_type;
    QString set_name;
    QString status;
};

struct GuildVaultNftDetailInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<GuildVaultNftDetailRecord> records;
};

struct GuildVaultNftDetailResponse {
    int code = 0;
    GuildVaultNftDetailInfo data;
};

/// The items that are chosen already.
struct GuildNftItemExcludeIdBody {
    // Unset and set to an empty list are two different states, so test the optional before reading
    // the list.
    std::optional<QList<int>> ids;
};

// Tickets

struct GuildVaultNftTicketRewardRecord {
    int in_use = 0;
    QString ticket_type;
    int quantity = 0;
    int total_reward = 0;
    int ticket_token = 0;
    int ticket_id = 0;
};

struct GuildVaultNftTicketRewardInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<GuildVaultNftTicketRewardRecord> records;
};

struct GuildVaultNftTicketRewardResponse {
    int code = 0;
    GuildVaultNftTicketRewardInfo data;
};

// Donors

struct GuildVaultRankingDonationRecord {
    int guild_id = 0;
    int user_id = 0;
    int rank_index = 0;
    double seko_donate = 0;
    double orva_donate = 0;
    double talin_donate = 0;
    int booster_donate = 0;
    int item_donate = 0;
    int ticket_donate = 0;
    QString avatar;
    QString guild_name;
    QString guild_tag;
    QString public_address;
    QString user_name;
};

struct GuildVaultRankingDonationInfo {
    int limit = 0;
    int page = 0;
    int total = 0;
    int total_page = 0;
    QList<GuildVaultRankingDonationRecord> records;
};

struct GuildVaultRankingDonationResponse {
    int code = 0;
    GuildVaultRankingDonationInfo data;
};

// Uses the row type of the ranking list, so the player's own place has the same fields as the
// others.
struct GuildVault_MyRankingDonationResponse {
    int code = 0;
    GuildVaultRankingDonationRecord data;
    static constexpr bool MayBeNull = true;  ///< of who has given nothing
};

// Donations

struct GuildVaultDonationBody_Coin {
    int guild_id = 0;
    // Starts empty. Set it before use, since reading an empty optional with * is undefined.
    std::optional<RaceItemRewardDetail_CurrencyDetail> coin;
};

struct GuildVaultDonationBody_NonNft {
    int guild_id = 0;
    std::optional<QList<RaceItemRewardDetail_BoosterDetail>> donate_booster;
};

struct GuildVaultDonationBody_Nft {
    int guild_id = 0;
    // These are tokens, as in item_token of GuildVaultNftDetailRecord, and not its id.
    std::optional<QList<int>> item_tokens;
};

// One entry for each kind of ticket, with amount declared first: 3 tickets of token 7 are {3, 7}
// in a braced list.
struct GuildVaultDonationBody_NftTicketDetail {
    int amount = 0;
    int ticket_token = 0;
};

struct GuildVaultDonationBody_NftTicket {
    int guild_id = 0;
    std::optional<QList<GuildVaultDonationBody_NftTicketDetail>> tickets;
};

/// The prepared transaction of a donation.
struct GuildVaultDonation_Info {
    double seko_amount = 0;
    // A double holds whole numbers exactly up to 2^53, so 3000000000, too large for a 32-bit int,
    // still fits.
    double block_expired = 0;
    double gas_price = 0;
    int guild_id = 0;
    QList<int> item_ids;
    // Amounts and ids come as two lists, where the request pairs each amount with its token in one
    // entry.
    QList<int> ticket_amounts;
    QList<int> ticket_ids;
    QString nonce;
    QString r;
    QString s;
    int v = 0;
};

struct GuildVaultDonation_Response {
    int code = 0;
    GuildVaultDonation_Info data;
};

/// Moves an amount of the guild's revenue into the vault.
struct GuildDepositFromGuildRevenue_Info {
    // A Decimal, unlike the double amounts above; a double cannot hold 0.1 exactly.
    engine::Decimal total;
    std::optional<QString> type_item;
};

}  // namespace Trovenna
