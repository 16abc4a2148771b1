#pragma once

#include "api/records/RewardPackageRecords.h"
#include "guildvault/rewards/RewardPlan.h"

namespace Trovenna {

/// The guild's reward templates, and how one of them becomes the rewards of a place.
class RewardPackages {
public:
    RewardPackages(Referable* owner, const VaultStock& stock, RewardPlan& plan)
        : m_stock(stock), m_plan(plan), m_listing(owner), m_applying(owner) {}

    Signal<> listed;   ///< the templates have been read, or could not be
    Signal<> applied;  ///< one more step of applying has ended

    void ReadList(int guildId);
    QStringList Codes() const;
    void Forget();

    /// Adds a reward for each entry of that template to the place. What the vault can't supply is left for
    /// the player to choose. NFT items come last, one after another.
    void Apply(int index, int position);
    void StopApplying() { m_applying.Drop(); }

    bool IsReading() const { return m_listing.IsRunning() || m_applying.IsRunning(); }

private:
    using Entries = QList<GuildRewardPackageDetail>;

    void AddEntries(const Entries& entries, int position);
    ItemRewardInfoSaved FromStock(const GuildRewardPackageDetail& entry) const;
    void FetchNextNft(Entries entries, int position);

    const VaultStock& m_stock;
    RewardPlan& m_plan;
    int m_guildId = 0;
    QList<GuildRewardPackageSettingRecord> m_packages;
    Reading m_listing, m_applying;
};

}  // namespace Trovenna
