#pragma once

#include <QMap>
#include <optional>

#include "api/records/GuildVaultRecords.h"
#include "hub/create/RacePrice.h"
#include "kit/Questions.h"
#include "kit/Reading.h"
#include "kit/deeds/Truth.h"

namespace Trovenna {

/// What it costs a guild to create a race, how many it may create in a day, and whether its vault can pay.
class GuildRaceTerms {
public:
    /// Amounts that go from the guild's revenue into its vault.
    using Deposits = QList<GuildDepositFromGuildRevenue_Info>;

    explicit GuildRaceTerms(Referable* owner)
        : m_owner(owner), m_limitReading(owner), m_feeReading(owner), m_coinReading(owner) {}

    /// Asks the server anew. Where it doesn't tell, what is known stays.
    void FetchDataForCreatingRace(int guildId);
    bool IsComplete() const { return !m_limits.isEmpty() && !m_fees.isEmpty() && m_vault; }
    Truth OfVault(int guildId);  ///< what it can pay with

    RacePrice PriceOf(const GuildCreateRaceSettings& race) const { return RacePrice::Of(race, m_fees); }
    Question Confirmation(const GuildCreateRaceSettings& race, const RacePrice& price) const;

    /// What the vault lacks for the price and the coins among the rewards.
    Deposits Shortfall(const GuildCreateRaceSettings& race, const RacePrice& price) const;
    static Question TransferOffer(const Deposits& deposits);
    void Book(const Deposits& deposits);  ///< they have been made

private:
    void TakeCoins(const GuildVaultCoinRewardInfo& page);

    Referable* m_owner;
    Reading m_limitReading, m_feeReading, m_coinReading;
    QList<GuildCreateRaceLimitInfo> m_limits;
    QList<FeeCreateRaceInfo> m_fees;
    std::optional<QMap<QString, Decimal>> m_vault;  ///< the free coins, by their codes
};

}  // namespace Trovenna
