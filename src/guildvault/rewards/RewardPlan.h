#pragma once

#include <QMap>

#include "api/records/RaceCreationRecords.h"
#include "guildvault/rewards/VaultStock.h"

namespace Trovenna {

/// What each place of a race is to win from the vault. It knows what is still to be had, so that nothing is
/// promised twice. A copy is a plan of its own.
class RewardPlan {
public:
    using Rewards = QList<ItemRewardInfoSaved>;

    /// Where one reward stands. The one that is made of nothing stands for no reward.
    struct Line {
        int position = 0;  ///< from 1
        int index = 0;
        bool operator==(const Line&) const = default;
    };
    enum class Fault { None, Unread, NoneLeft, NotChosen, NoAmount, TooMuch, UsedElsewhere };

    explicit RewardPlan(const VaultStock& stock) : m_stock(&stock) {}

    Rewards& At(int position) { return m_rewards[position]; }
    ItemRewardInfoSaved& At(Line line) { return m_rewards[line.position][line.index]; }
    void KeepUpTo(int position);
    void Clear() { m_rewards.clear(); }

    /// What the vault has free of this thing, whatever the plan says.
    Decimal GetFreeAmount(const ItemRewardInfoSaved& thing) const;
    /// That, less what all rewards but one take of it.
    Decimal GetAvailableAmount(const ItemRewardInfoSaved& thing, Line without) const;
    /// The things of a kind of which the other rewards leave something.
    Rewards Choices(GuildVaultItemType type, Line without) const;
    QList<int> GetListTemporaryNftIds() const;

    Fault FaultOf(Line line) const;
    bool IsValid(int position) const;
    bool IsValid() const;

    /// As the server reads it, without the places that win nothing.
    QList<RaceItemRewardInfo> ToRecords() const;

private:
    const VaultStock* m_stock;
    QMap<int, Rewards> m_rewards;
};

}  // namespace Trovenna
