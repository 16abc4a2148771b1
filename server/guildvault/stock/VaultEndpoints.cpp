/*
 * Answers a member's questions about a guild's vault with one page of coins, tickets, boosters or
 * pieces. Every list starts from HoldingsAskedFor, which checks the membership and reads the books
 * for one kind of goods. Coins and tickets are then paged as they stand, while boosters and pieces
 * go through FillPage, which is also told how to get the thing itself and its record from an
 * entry. Pieces can be read as summed groups or one by one, and the single ones either with or
 * without those already promised.
 */
#include "server/guildvault/stock/VaultEndpoints.h"

#include "server/economy/ItemCards.h"
#include "server/economy/Shelf.h"
#include "server/guild/GuildRights.h"

namespace server {

namespace {

// The guild's id comes out of RequireMember, so no holding is read before the account has passed
// that check.
QList<Holding> HoldingsAskedFor(Game& game, const Request& request, Goods::Kind kind) {
    return game.state.vaults.HoldingsOf(RequireMember(game.state, request.account, request.Id(0)).id, kind);
}

// The page is numbered by the count of all holdings, and records are made just for those that Cut
// leaves. Rows keep the order in which the goods first came in. A Response needs data with a list
// of records.
template <class Response>
Answer ListPlainly(const Request& request, const QList<Holding>& holdings, auto recordOf) {
    const Paging paging(request);
    Response response{200, {}};
    paging.Number(response.data, int(holdings.size()));
    for (const Holding& held : paging.Cut(holdings)) response.data.records << recordOf(held);
    return Accept(response);
}

Answer ListVaultCoins(Game& game, const Request& request) {
    return ListPlainly<Trovenna::GuildVaultCoinRewardResponse>(
        request, HoldingsAskedFor(game, request, Goods::Coin), [](const Holding& held) {
            return Trovenna::GuildVaultCoinRewardRecord{.in_use = held.inUse,
                                                        .coin_type = held.goods.Currency(),
                                                        .quantity = held.goods.amount,
                                                        .total_reward = held.paid};
        });
}

Answer ListVaultTickets(Game& game, const Request& request) {
    return ListPlainly<Trovenna::GuildVaultNftTicketRewardResponse>(
        request, HoldingsAskedFor(game, request, Goods::Tickets), [](const Holding& held) {
            // Casting to int loses nothing, as Goods::Check lets only coins have decimals. The
            // type's id serves as both token and id, so SILVER has 2 in both fields.
            return Trovenna::GuildVaultNftTicketRewardRecord{.in_use = int(held.inUse),
                                                             .ticket_type = held.goods.TicketType(),
                                                             .quantity = int(held.goods.amount),
                                                             .total_reward = int(held.paid),
                                                             .ticket_token = held.goods.id,
                                                             .ticket_id = held.goods.id};
        });
}

Answer ListVaultBoosters(Game& game, const Request& request) {
    const auto kindOf = [](const Holding& held) { return BoosterKind::Of(held.goods.id); };
    const auto recordOf = [&](const Holding& held) {
        const BoosterKind kind = kindOf(held);
        return Trovenna::GuildVaultNonNftRewardRecord{.booster_id = kind.id,
                                                      .in_use = int(held.inUse),
                                                      .name = kind.name,
                                                      .quantity = int(held.goods.amount),
                                                      .total_reward = int(held.paid),
                                                      .type = Label(kind).kind,
                                                      .img = ItemCards(game).Booster(kind).img};
    };
    Trovenna::GuildVaultNonNftRewardResponse response{200, {}};
    // All holdings are handed over uncut, for FillPage does the paging here.
    FillPage(response.data, request, HoldingsAskedFor(game, request, Goods::Booster), kindOf, recordOf);
    return Accept(response);
}

/// The pieces of one part, set and rarity are one row.
Answer ListVaultGroups(Game& game, const Request& request) {
    struct Group {
        // The piece that opened the group speaks for it in FillPage, while the record gathers the
        // sums.
        Item first;
        Trovenna::GuildVaultNftRewardRecord record;
    };
    QList<Group> groups;
    for (const Holding& held : HoldingsAskedFor(game, request, Goods::Piece)) {
        const Item item = game.state.items.Find(held.goods.id).value();
        // Part and set follow from the model and rarity from the grade, so comparing these two is
        // enough.
        const auto known = std::ranges::find_if(groups, [&](const Group& group) {
            return group.first.model == item.model && group.first.grade == item.grade;
        });
        // The reference holds only until the next emplace_back, which may move the groups, and is
        // therefore taken anew for each holding.
        Group& group = known != groups.end()
                           ? *known
                           : groups.emplace_back(Group{item,
                                                       {.body_part = item.Part(),
                                                        .set_name = item.SetName(),
                                                        .rarity_type = RarityOf(item.grade)}});
        // Of three like pieces, one free, one promised and one paid out, the row shows quantity 2,
        // in_use 1 and total_reward 1. A group that was wholly paid out stays as a row with
        // quantity 0.
        group.record.quantity += int(held.goods.amount);
        group.record.in_use += int(held.inUse);
        group.record.total_reward += int(held.paid);
    }
    Trovenna::GuildVaultNftRewardResponse response{200, {}};
    FillPage(response.data, request, groups, std::mem_fn(&Group::first), std::mem_fn(&Group::record));
    return Accept(response);
}

Answer ListVaultPieces(Game& game, const Request& request,
                       const std::function<bool(const Holding&)>& isListed) {
    const QString setName = request.Query("setName");
    QList<Item> items;
    for (const Holding& held : HoldingsAskedFor(game, request, Goods::Piece)) {
        // The holding is judged first, which spares looking up pieces that won't be shown.
        if (!isListed(held)) continue;
        const Item item = game.state.items.Find(held.goods.id).value();
        // Without a set name in the query, pieces of every set are listed.
        if (setName.isEmpty() || setName == item.SetName()) items << item;
    }
    Trovenna::GuildVaultNftDetailResponse response{200, {}};
    // bind_front copies what it is given, so the game goes in by std::ref.
    FillPage(response.data, request, items, std::identity(), std::bind_front(VaultCard, std::ref(game)));
    return Accept(response);
}

// The books keep a line for a piece that has left, and the amount tells it from one that is still
// there. Promised pieces are listed too.
Answer ListKeptPieces(Game& game, const Request& request) {
    return ListVaultPieces(game, request, [](const Holding& held) { return held.goods.amount > 0; });
}

Answer ListFreePieces(Game& game, const Request& request) {
    // A body that names no ids excludes nothing.
    const QList<int> chosen =
        engine::ReadRecord<Trovenna::GuildNftItemExcludeIdBody>(request.body).ids.value_or(QList<int>());
    return ListVaultPieces(game, request, [&](const Holding& held) {
        // A promised piece has amount 1 and 1 in use, so nothing of it is free and it is left out.
        return held.Free() > 0 && !chosen.contains(held.goods.id);
    });
}

}  // namespace

// The set's name is taken from the item and the rest of the looks from its card. The id and
// item_token are the same token, the one by which the books know the piece and which the exclude
// list names.
Trovenna::GuildVaultNftDetailRecord VaultCard(Game& game, const Item& item) {
    const Trovenna::WeaponData piece = ItemCards(game).Piece(item);
    return {.id = item.token,
            .active = piece.active,
            .body_part = piece.body_part,
            .description = piece.description,
            .img = piece.img,
            .item_token = item.token,
            .material_type = piece.material_type,
            .model_name = piece.model_name,
            .name = piece.name,
            .rarity_type = piece.rarity_type,
            .set_name = item.SetName(),
            .status = piece.status};
}

// Each path needs {0}, the guild's id, which HoldingsAskedFor reads as Id(0). The free pieces are
// asked for by POST because the ids to leave out come in the body.
void AddVaultEndpoints(Router& router, Game& game) {
    router.Add({
        {"GET", "/guild/vault/{0}/coin-rewards", With(game, ListVaultCoins)},
        {"GET", "/guild/vault/{0}/ticket-rewards", With(game, ListVaultTickets)},
        {"GET", "/guild/vault/{0}/booster-rewards", With(game, ListVaultBoosters)},
        {"GET", "/guild/vault/{0}/item-rewards", With(game, ListVaultGroups)},
        {"GET", "/guild/vault/{0}/items", With(game, ListKeptPieces)},
        {"POST", "/guild/vault/{0}/items/exclude-ids", With(game, ListFreePieces)},
    });
}

}  // namespace server
