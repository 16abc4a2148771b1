/*
 * Works out how much of a vault thing the race rewards may still take, names what is wrong with a
 * reward, and turns the plan into records for the server. Free amounts come from the VaultStock,
 * and what the plan's own rewards take is subtracted from them. FaultOf rests on that difference,
 * and IsValid on FaultOf. ToRecords checks nothing, so validity has to be asked for separately.
 */
#include "guildvault/rewards/RewardPlan.h"

namespace Trovenna {

namespace {

// An NFT item goes in by its id, without its amount. For boosters and tickets int() cuts off a
// fraction, so 2.9 becomes 2; coins keep theirs.
void AddToRecord(const ItemRewardInfoSaved& reward, RaceItemRewardDetail& record) {
    const double amount = reward.Amount.ToDouble();
    switch (reward.type) {
        case GuildVaultItemType::NFT:
            return record.item_ids.append(reward.Id);
        case GuildVaultItemType::NON_NFT:
            return record.boosters.append({int(amount), reward.Id});
        case GuildVaultItemType::NFT_TICKET:
            return record.tickets.append({int(amount), reward.Id});
        case GuildVaultItemType::COIN:
            return record.coins.append({amount, reward.ItemName});
    }
}

}  // namespace

void RewardPlan::KeepUpTo(int position) {
    m_rewards.removeIf([position](const auto& place) { return place.key() > position; });
}

Decimal RewardPlan::GetFreeAmount(const ItemRewardInfoSaved& thing) const {
    // The server offers only free NFT items, also from beyond those that the stock knows.
    return thing.IsNft() ? 1 : m_stock->Find(thing.type, thing.ItemName).Amount;
}

// With 5 free, 2 taken at place 1 and 4 at place 2, the line at place 2 may have 5 - 2 = 3. For a
// default Line both are subtracted, and 5 - 6 is raised to 0.
Decimal RewardPlan::GetAvailableAmount(const ItemRewardInfoSaved& thing, Line without) const {
    Decimal left = GetFreeAmount(thing);
    for (const auto& [position, rewards] : m_rewards.asKeyValueRange())
        for (int index = 0; index < rewards.size(); ++index)
            if (Line{position, index} != without && rewards[index].IsSameThing(thing))
                left -= rewards[index].Amount;
    return std::max<Decimal>(left, 0);
}

RewardPlan::Rewards RewardPlan::Choices(GuildVaultItemType type, Line without) const {
    Rewards things = m_stock->Of(type);
    things.removeIf([&](const auto& thing) { return GetAvailableAmount(thing, without) == 0; });
    return things;
}

QList<int> RewardPlan::GetListTemporaryNftIds() const {
    QList<int> ids;
    for (const Rewards& rewards : m_rewards)
        for (const ItemRewardInfoSaved& reward : rewards)
            if (reward.IsNft() && reward.IsChosen()) ids << reward.Id;
    return ids;
}

RewardPlan::Fault RewardPlan::FaultOf(Line line) const {
    // The map is const here, so [] returns a temporary list and the reward must be copied out of
    // it.
    const ItemRewardInfoSaved reward = m_rewards[line.position].at(line.index);
    // Asked before Choices, because a kind that could not be read has an empty shelf too and would
    // pass for NoneLeft.
    if (!reward.IsChosen() && m_stock->HasFailed(reward.type)) return Fault::Unread;
    if (!reward.IsChosen()) return Choices(reward.type, line).isEmpty() ? Fault::NoneLeft : Fault::NotChosen;
    if (reward.Amount <= 0) return Fault::NoAmount;
    if (reward.Amount <= GetAvailableAmount(reward, line)) return Fault::None;
    return reward.IsNft() ? Fault::UsedElsewhere : Fault::TooMuch;
}

// A place without rewards is valid.
bool RewardPlan::IsValid(int position) const {
    for (int index = 0; index < m_rewards[position].size(); ++index)
        if (FaultOf({position, index}) != Fault::None) return false;
    return true;
}

bool RewardPlan::IsValid() const {
    return std::ranges::all_of(m_rewards.keys(), [this](int position) { return IsValid(position); });
}

QList<RaceItemRewardInfo> RewardPlan::ToRecords() const {
    QList<RaceItemRewardInfo> records;
    for (const auto& [position, rewards] : m_rewards.asKeyValueRange()) {
        if (rewards.isEmpty()) continue;
        records << RaceItemRewardInfo{position};
        for (const ItemRewardInfoSaved& reward : rewards) AddToRecord(reward, records.last().value);
    }
    return records;
}

}  // namespace Trovenna
