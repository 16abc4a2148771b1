/*
 * Keeps the books of the guilds' vaults and moves goods between them and the players. Every change
 * of stock goes through Book, which refuses what would break the rule that the amount in use is
 * never below 0 or above the quantity. Hand is its counterpart on the player's side. Sums are
 * worked out in whole units, and doubles appear only where goods enter or leave.
 */
#include "server/guildvault/stock/Vaults.h"

#include <QMap>

#include "server/economy/Boosters.h"
#include "server/economy/Items.h"
#include "server/economy/Payments.h"
#include "server/http/Answer.h"
#include "server/state/Table.h"

namespace server {

namespace {

qint64 UnitsOf(double amount) {
    return Goods{.amount = amount}.Units();
}

/// In the units of Goods.
struct StockLine {
    int guildId = 0;
    Goods::Kind kind{};
    int id = 0;
    // 12.5 coins are 1,250,000 here, and one piece is 100,000.
    qint64 quantity = 0, inUse = 0, paid = 0;

    Holding Read() const {
        return {{kind, id, Goods::FromUnits(quantity)}, Goods::FromUnits(inUse), Goods::FromUnits(paid)};
    }
};
// The upsert in Book relies on this constraint; without it each booking would add a line of its
// own.
const Table<StockLine> StockTable{"holdings", {"UNIQUE (guild_id, kind, id)"}};

}  // namespace

// Whole units avoid binary remainders: 0.3 less 0.1 is 30,000 - 10,000 units, which is exactly
// what 0.2 gives.
double Holding::Free() const {
    return Goods::FromUnits(goods.Units() - UnitsOf(inUse));
}

Vaults::Vaults(Database& database, Accounts& accounts, Items& items, Boosters& boosters)
    : m_database(database), m_accounts(accounts), m_items(items), m_boosters(boosters) {}

QList<Holding> Vaults::HoldingsOf(int guildId, Goods::Kind kind) {
    QList<Holding> holdings;
    // An update keeps the rowid, so goods that come in again stay at their first place.
    for (const StockLine& line : StockTable.Select(
             m_database, "WHERE guild_id = ? AND kind = ? ORDER BY rowid", {guildId, int(kind)}))
        holdings << line.Read();
    return holdings;
}

// Goods that were never booked read as a line of zeros, from which Book can count on.
Holding Vaults::Find(int guildId, const Goods& which) {
    return StockTable
        .First(m_database, "WHERE guild_id = ? AND kind = ? AND id = ?", {guildId, int(which.kind), which.id})
        .value_or(StockLine{.kind = which.kind, .id = which.id})
        .Read();
}

void Vaults::RequireOwned(int accountId, const QList<Goods>& gifts) {
    if (gifts.isEmpty()) throw Refusal{400, "Nothing was chosen."};
    QMap<std::pair<int, int>, double> sums;  // for the same thing may be named twice
    for (Goods gift : gifts) {
        gift.Check();
        // The copy now carries the running sum. Whoever names 3 and then 4 of the same booster
        // must own 7 at the second step.
        gift.amount = sums[{gift.kind, gift.id}] += gift.amount;
        if (!Owns(accountId, gift))
            throw Refusal{400,
                          gift.kind == Goods::Coin ? "Not enough balance" : "You don't have enough items."};
    }
}

void Vaults::TakeFrom(int accountId, int guildId, const QList<Goods>& gifts) {
    // The whole list is checked before the first gift moves.
    RequireOwned(accountId, gifts);
    for (const Goods& gift : gifts) {
        Hand(accountId, gift, -1);
        Give(guildId, gift);
    }
}

void Vaults::Give(int guildId, const Goods& goods) {
    Book(guildId, goods, +1, 0, 0);
}

// Goods in use can't be spent: with 10 held and 4 promised, spending 7 would leave 3 and is
// refused.
void Vaults::Spend(int guildId, const Goods& goods) {
    Book(guildId, goods, -1, 0, 0);
}

void Vaults::Reserve(int guildId, const Goods& goods) {
    Book(guildId, goods, 0, +1, 0);
}

void Vaults::Release(int guildId, const Goods& goods) {
    Book(guildId, goods, 0, -1, 0);
}

void Vaults::PayOut(int guildId, const Goods& goods, int accountId) {
    // Paying out 3 of 10 held with 4 promised leaves 7 and 1. The booking comes first, so that a
    // refusal reaches the player's goods untouched.
    Book(guildId, goods, -1, -1, +1);
    Hand(accountId, goods, +1);
}

bool Vaults::Owns(int accountId, const Goods& goods) {
    switch (goods.kind) {
        case Goods::Coin:
            return CanPay(m_accounts, accountId, goods.Currency(), goods.amount);
        case Goods::Booster:
            return m_boosters.Held(accountId, goods.id) >= goods.amount;
        case Goods::Tickets:
            // One entry of that type must cover the amount by itself.
            return std::ranges::any_of(m_items.TicketsOf(accountId), [&](const Ticket& held) {
                return held.type == goods.TicketType() && held.quantity >= goods.amount;
            });
        case Goods::Piece:
            break;
    }
    const auto item = m_items.Find(goods.id);
    if (!item || item->ownerId != accountId || item->IsOnSale()) return false;
    if (item->horseId != 0) throw Refusal{400, "An item that a horse wears can't be donated."};
    // RequireOwned passes the sum, so a piece named twice arrives with amount 2 and fails here.
    return goods.amount == 1;
}

// A sign of +1 gives to the player and -1 takes away. The other kinds return from the switch, and
// only a piece goes on to change its owner.
void Vaults::Hand(int accountId, const Goods& goods, int sign) {
    switch (goods.kind) {
        case Goods::Coin:
            return m_accounts.Pay(accountId, PurseOf(goods.Currency()), goods.Currency(),
                                  sign * goods.amount);
        case Goods::Booster:
            return m_boosters.Give(accountId, goods.id, sign * int(goods.amount));
        case Goods::Tickets:
            return m_items.GiveTickets(accountId, goods.TicketType(), sign * int(goods.amount));
        case Goods::Piece:
            break;
    }
    Item item = m_items.Find(goods.id).value();
    item.ownerId = sign > 0 ? accountId : 0;  // in a vault it is no player's
    m_items.Save(item);
}

void Vaults::Book(int guildId, const Goods& goods, int quantity, int inUse, int paid) {
    goods.Check();
    const Holding held = Find(guildId, goods);
    const qint64 newQuantity = held.goods.Units() + quantity * goods.Units();
    const qint64 newInUse = UnitsOf(held.inUse) + inUse * goods.Units();
    // This also keeps the quantity from falling below 0. It stands before the write, so a refused
    // step leaves the line as it was.
    if (newInUse < 0 || newInUse > newQuantity) throw Refusal{400, "The guild's vault doesn't hold enough."};
    // The first two amounts are new totals and replace the old ones, while paid is just what this
    // step adds.
    StockTable.Insert(
        m_database, {guildId, goods.kind, goods.id, newQuantity, newInUse, paid * goods.Units()},
        "ON CONFLICT DO UPDATE SET quantity = excluded.quantity, in_use = excluded.in_use, paid = paid + excluded.paid");
}

}  // namespace server
