/*
 * Works out what a guild race costs and whether the vault can pay for it. Three separate reads
 * bring the limits, the fees and the vault's free coins, and each replaces only its own part.
 * Confirmation words the question from them, and Shortfall compares what is needed with the vault.
 * When a shortfall has been covered from the revenue, Book adds it to the known coins without
 * another read.
 */
#include "guildvault/races/GuildRaceTerms.h"

#include "api/GuildApiHelper.h"
#include "base/FunctionUtils.h"
#include "kit/GameConstant.h"

namespace Trovenna {

namespace {

using FunctionUtils::GetIconCurrency;
using GameConstant::ORVA_NEW;
using GameConstant::TALIN_NEW;

// Shared by the plain read and by OfVault, so that TakeCoins gets the same page from both.
const ParameterTable AllCoins{{"page", 1}, {"limit", 100}};

constexpr char FeeTerms[] =
    "1. Races created by users will be published immediately.\n"
    "2. Your guild can create one race at a time, with a daily limit of <color=#E8A106>%1</color> races.\n"
    "3. Creating a race costs:\n    - Creation Fee: <color=#E8A106>%2</color>\n";
constexpr char PrizeTerms[] = "    - Prize Pool: <color=#E8A106>%1</color> %2\n";
constexpr char RewardTerms[] =
    "    <color=yellow>- Guild Reward: All rewards you've set will be deducted from your guild's pool.</color>\n";
constexpr char RefundTerms[] =
    "4. If a race is canceled by an administrator, the creation fee will be refunded.\n"
    "However, if the race is canceled for any other reason, the fee will not be refunded.";

}  // namespace

void GuildRaceTerms::FetchDataForCreatingRace(int guildId) {
    GuildApiHelper::GetLimitGuildRaceCanCreate(
        guildId, m_limitReading.Into(Reading::Silent, [this](const auto& limits) { m_limits = limits; }));
    GuildApiHelper::GetFeeToCreateRaceByGuild(
        m_feeReading.Into(Reading::Silent, [this](const auto& table) { m_fees = table.fee_create_race; }));

    GuildApiHelper::GetGuildVaultCoinReward(
        guildId, AllCoins,
        m_coinReading.Into(Reading::Silent, [this](const auto& page) { TakeCoins(page); }));
}

Truth GuildRaceTerms::OfVault(int guildId) {
    return Truth(m_owner, std::bind_front(GuildApiHelper::GetGuildVaultCoinReward, guildId, AllCoins),
                 [this](const GuildVaultCoinRewardInfo& page) {
                     // A plain read that is still under way may carry older amounts, so it is
                     // dropped before it can overwrite these.
                     m_coinReading.Drop();
                     TakeCoins(page);
                 });
}

void GuildRaceTerms::TakeCoins(const GuildVaultCoinRewardInfo& page) {
    // emplace starts an empty map, so a coin that is no longer on the page disappears. Coins in
    // use can't be spent: with 500 of a coin and 120 in use, 380 are stored.
    QMap<QString, Decimal>& vault = m_vault.emplace();
    for (const GuildVaultCoinRewardRecord& coin : page.records)
        vault[coin.coin_type] = Decimal::FromDouble(coin.quantity) - Decimal::FromDouble(coin.in_use);
}

Question GuildRaceTerms::Confirmation(const GuildCreateRaceSettings& race, const RacePrice& price) const {
    // The limit is that of the race's course. If there is none for it, or the limits haven't been
    // read, the text says 0.
    const auto limit = std::ranges::find(m_limits, *race.course, &GuildCreateRaceLimitInfo::region);
    QString message =
        QString(FeeTerms).arg(QString::number(limit != m_limits.end() ? limit->limit : 0), price.FeeText());
    if (price.payout > 0)
        message += QString(PrizeTerms).arg(RacePrice::Number(price.payout), GetIconCurrency(ORVA_NEW));
    if (!race.rewards->isEmpty()) message += RewardTerms;
    return {.title = "CREATE GUILD RACE",
            .message = message + RefundTerms,
            .ok = price.Text(),
            .cancel = "Back",
            .opening = Opening::Over,
            .isLeftAligned = true};
}

// With a prize pool of 300 and a fee of 50, both in ORVA_NEW, and rewards of 100 in it, 450 are
// needed. If the vault has 400 free, the result is one deposit of 50. An exact match needs none.
GuildRaceTerms::Deposits GuildRaceTerms::Shortfall(const GuildCreateRaceSettings& race,
                                                   const RacePrice& price) const {
    if (price.currency != ORVA_NEW && price.currency != TALIN_NEW)
        return {};            // the revenue has no other coins
    if (!m_vault) return {};  // it may have enough, and the server knows

    QMap<QString, Decimal> needed{{ORVA_NEW, price.payout}};
    // A fee in the prize pool's coin is added to its entry, and any other fee makes a second one.
    // So there are never more than two deposits, and reward coins of other kinds are passed over
    // below.
    needed[price.currency] += price.fee;
    // Rewards alone never ask for more than the vault has.
    for (const RaceItemRewardInfo& place : *race.rewards)
        for (const auto& coins : place.value.coins)
            if (needed.contains(coins.coin_type))
                needed[coins.coin_type] += Decimal::FromDouble(coins.amount);

    Deposits deposits;
    for (const auto& [currency, amount] : needed.asKeyValueRange())
        if (const Decimal owned = m_vault->value(currency); amount > owned)
            deposits.append({(amount - owned).Trimmed(), currency});
    return deposits;
}

Question GuildRaceTerms::TransferOffer(const Deposits& deposits) {
    QStringList amounts;
    for (const auto& deposit : deposits)
        amounts << RacePrice::Number(deposit.total) + " " + GetIconCurrency(*deposit.type_item);
    return {
        .title = "Insufficient Balance",
        .message =
            "You don't have enough funds to create this race.\nWould you like to transfer <color=#E8A106>" +
            amounts.join(" + ") + "</color>  from Guild Revenue to proceed?",
        .ok = "Yes",
        .cancel = "No",
        .isLeftAligned = true};
}

// Needs a vault that has been read, since m_vault is dereferenced. Deposits from Shortfall ensure
// that: it returns none while the vault is unknown, and nothing in this class empties m_vault
// again.
void GuildRaceTerms::Book(const Deposits& deposits) {
    m_coinReading.Drop();  // it may tell what was before them
    for (const auto& deposit : deposits) (*m_vault)[*deposit.type_item] += deposit.total;
}

}  // namespace Trovenna
