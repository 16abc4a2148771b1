/*
 * Keeps one shelf of free things for each kind of vault item and fills it from the server.
 * ReadMissing asks for the kinds whose shelf is empty; each answer is turned into
 * ItemRewardInfoSaved by the StockOf overload for its record, and changed is dispatched once the
 * shelf is complete or the read has failed. Forget empties the shelves, so that the next
 * ReadMissing asks for all kinds again.
 */
#include "guildvault/rewards/VaultStock.h"

#include "api/GuildApiHelper.h"
#include "api/records/GuildVaultRecords.h"

namespace Trovenna {

namespace {

// 10 held with 3 in use leave 7; 3 held with 5 in use give 0, not -2.
template <class Holding>
Decimal FreeOf(const Holding& holding) {
    return std::max<Decimal>(0, Decimal::FromDouble(holding.quantity) - Decimal::FromDouble(holding.in_use));
}

ItemRewardInfoSaved StockOf(const GuildVaultNftDetailRecord& item) {
    return {GuildVaultItemType::NFT, item.id, item.name, item.img, 1, item.rarity_type};
}

ItemRewardInfoSaved StockOf(const GuildVaultNonNftRewardRecord& booster) {
    return {GuildVaultItemType::NON_NFT, booster.booster_id, booster.name, booster.img, FreeOf(booster)};
}

ItemRewardInfoSaved StockOf(const GuildVaultNftTicketRewardRecord& ticket) {
    return {GuildVaultItemType::NFT_TICKET, ticket.ticket_id, ticket.ticket_type, {}, FreeOf(ticket)};
}

ItemRewardInfoSaved StockOf(const GuildVaultCoinRewardRecord& coin) {
    return {GuildVaultItemType::COIN, 0, coin.coin_type, {}, FreeOf(coin)};
}

}  // namespace

// Every kind gets its shelf here, because the other methods use at(), which throws for a missing
// key. Map entries do not move, so the callbacks in ReadIfMissing can hold a reference to their
// shelf.
VaultStock::VaultStock(Referable* owner) {
    using enum GuildVaultItemType;
    for (const GuildVaultItemType type : {NFT, NON_NFT, NFT_TICKET, COIN})
        m_shelves.emplace(type, Shelf{Reading(owner), {}});
}

template <class Response>
void VaultStock::ReadIfMissing(GuildVaultItemType type,
                               void (*endpoint)(int, const ParameterTable&, const CallbackFor<Response>&),
                               int guildId) {
    Shelf& shelf = m_shelves.at(type);
    // A kind that was read but came back empty is asked for again as well.
    if (!shelf.things.isEmpty()) return;
    const auto take = [this, &shelf](const auto& page) {
        for (const auto& record : page.records) {
            const ItemRewardInfoSaved thing = StockOf(record);
            // Of two records for the same thing the later one stands; their amounts are not added
            // up.
            shelf.things.removeIf([&](const auto& earlier) { return earlier.IsSameThing(thing); });
            if (!thing.ItemName.isEmpty()) shelf.things << thing;
        }
        changed.Dispatch();
    };
    const auto fail = [this, &shelf] {
        shelf.hasFailed = true;
        changed.Dispatch();
    };
    // Cleared before the request, so that a retry does not count as failed while it runs.
    shelf.hasFailed = false;
    endpoint(guildId, {{"page", 1}, {"limit", 100}}, shelf.reading.Into(Reading::Quiet, take, fail));
}

void VaultStock::ReadMissing(int guildId) {
    using enum GuildVaultItemType;
    ReadIfMissing(NFT, GuildApiHelper::GetGuildVaultNftDetail, guildId);
    ReadIfMissing(NON_NFT, GuildApiHelper::GetGuildVaultNonNftReward, guildId);
    ReadIfMissing(NFT_TICKET, GuildApiHelper::GetGuildVaultNftTicketReward, guildId);
    ReadIfMissing(COIN, GuildApiHelper::GetGuildVaultCoinReward, guildId);
}

// Listeners are not told. A failure stays marked until the next ReadMissing.
void VaultStock::Forget() {
    for (auto& [type, shelf] : m_shelves) {
        shelf.reading.Drop();
        shelf.things.clear();
    }
}

bool VaultStock::IsReading() const {
    return std::ranges::any_of(m_shelves, [](const auto& entry) { return entry.second.reading.IsRunning(); });
}

bool VaultStock::HasFailed() const {
    return std::ranges::any_of(m_shelves, [](const auto& entry) { return entry.second.hasFailed; });
}

// Names are compared, not ids, so for NFT items, which share names, this would give the first
// match. Of returns a reference, which is why both calls here look at the same list.
ItemRewardInfoSaved VaultStock::Find(GuildVaultItemType type, const QString& name) const {
    const auto found = std::ranges::find(Of(type), name, &ItemRewardInfoSaved::ItemName);
    return found != Of(type).end() ? *found : ItemRewardInfoSaved{type};
}

}  // namespace Trovenna
