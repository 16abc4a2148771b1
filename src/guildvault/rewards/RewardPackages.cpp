/*
 * Reads the guild's reward templates and turns one of them into rewards of a position in the plan.
 * Apply fetches the template, AddEntries adds what the known stock can answer at once, and
 * FetchNextNft then looks up the NFT items one request at a time. The listing and the applying
 * have separate readings, so one can be dropped without the other.
 */
#include "guildvault/rewards/RewardPackages.h"

#include "api/GuildApiHelper.h"
#include "api/records/GuildVaultRecords.h"
#include "kit/GameConstant.h"

namespace Trovenna {

namespace {

ParameterTable NftQueryOf(const GuildRewardPackageDetail& entry) {
    ParameterTable query{{"page", 1}, {"limit", 20}};
    // Only filters that are present and not empty go into the query.
    for (const auto& [key, value] : {std::pair{"type", entry.item_type},
                                     {"rarity", entry.rarity_type},
                                     {"setName", entry.parent_sub_type}})
        if (value && !value->isEmpty()) query[key] = *value;
    return query;
}

}  // namespace

void RewardPackages::ReadList(int guildId) {
    m_guildId = guildId;
    const auto take = [this](const GuildRewardPackageSettingInfo& page) {
        m_packages = page.records;
        // Removed from the list itself and not just from Codes(), so an index in the drop-down is
        // also the index that Apply uses.
        m_packages.removeIf([](const auto& package) { return package.package_code.isEmpty(); });
        listed.Dispatch();
    };
    // A failure dispatches listed too and leaves the former templates in place.
    GuildApiHelper::GetListItemRewardSettings(
        guildId, {{"page", 1}, {"limit", 24}},
        m_listing.Into(Reading::Quiet, take, [this] { listed.Dispatch(); }));
}

QStringList RewardPackages::Codes() const {
    QStringList codes;
    for (const auto& package : m_packages) codes << package.package_code;
    return codes;
}

void RewardPackages::Forget() {
    m_listing.Drop();
    StopApplying();
    m_packages.clear();
}

void RewardPackages::Apply(int index, int position) {
    // With nothing selected or an index past the end, nothing is requested and applied is not
    // dispatched.
    if (index < 0 || index >= m_packages.size()) return;
    const auto take = [=, this](const GuildRewardPackageSettingRecord& package) {
        AddEntries(package.rewards_package_dto_list, position);
    };
    GuildApiHelper::GetRewardPackageSettingDetail(
        m_packages[index].id, m_applying.Into(Reading::Quiet, take, [this] { applied.Dispatch(); }));
}

void RewardPackages::AddEntries(const Entries& entries, int position) {
    Entries nfts;
    for (const GuildRewardPackageDetail& entry : entries) {
        const QString kind = entry.item_type.value_or("");
        if (ItemRewardKind::IsNft(kind))
            nfts << entry;
        else if (ItemRewardKind::TypeOf(kind) != GuildVaultItemType::NFT)
            m_plan.At(position) << FromStock(entry);
    }
    FetchNextNft(nfts, position);
}

ItemRewardInfoSaved RewardPackages::FromStock(const GuildRewardPackageDetail& entry) const {
    const GuildVaultItemType type = ItemRewardKind::TypeOf(*entry.item_type);
    const auto& name = type == GuildVaultItemType::NON_NFT ? entry.designated_item : entry.parent_sub_type;
    ItemRewardInfoSaved reward = m_stock.Find(type, name.value_or(""));
    // With none available, the reward keeps its type alone, and the player has to choose the
    // thing.
    if (m_plan.GetAvailableAmount(reward, {}) == 0) return {type};
    // Rounded down, so 2.7 boosters become 2. Coins keep up to MAX_DIGITS_DECIMAL_PART decimals.
    reward.Amount =
        Decimal::FromDouble(entry.amount).Floor(reward.IsCoin() ? GameConstant::MAX_DIGITS_DECIMAL_PART : 0);
    return reward;
}

void RewardPackages::FetchNextNft(Entries entries, int position) {
    if (!entries.isEmpty()) {
        const ParameterTable query = NftQueryOf(entries.takeFirst());
        // An empty page gives a default record, and a failed request passes an empty page. Either
        // way a line is added and the next entry gets its turn.
        const auto take = [=, this](const GuildVaultNftDetailInfo& page) {
            const GuildVaultNftDetailRecord item = page.records.value(0);
            m_plan.At(position).append({GuildVaultItemType::NFT, item.id, item.name, item.img,
                                        item.id > 0 ? 1 : 0, item.rarity_type});
            FetchNextNft(entries, position);
        };
        // The excluded ids are read from the plan for each request. That is why the requests run
        // one after another: the item just added must be in the plan before the next is sought.
        GuildApiHelper::PostGuildVaultNftDetailExcludeIds(
            m_guildId, {m_plan.GetListTemporaryNftIds()}, query,
            m_applying.Into(Reading::Quiet, take, [take] { take({}); }));
    }
    // Reached after sending a request as well as at the end. With two NFT entries it is dispatched
    // three times: after each of the two requests is sent and once no entry remains.
    applied.Dispatch();
}

}  // namespace Trovenna
