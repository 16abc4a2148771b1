/*
 * Turns names and promised rewards into goods with a numeric id, and judges whether goods may be
 * booked at all. The makers don't judge: a bad name passes through them and is refused by Check.
 */
#include "server/guildvault/stock/Goods.h"

#include <cmath>

#include "api/records/RaceCreationRecords.h"
#include "server/economy/BoosterKinds.h"
#include "server/http/Answer.h"

namespace server {

// SEKO, at index 2, gets id 3. An unknown name has index -1 and so id 0, for which Currency() is
// empty.
Goods Goods::OfCoins(const QString& currency, double amount) {
    return {Coin, int(Currencies.indexOf(currency)) + 1, amount};
}

Goods Goods::OfTickets(const QString& type, int amount) {
    return {Tickets, int(TicketTypes.indexOf(type)) + 1, double(amount)};
}

QList<Goods> Goods::In(const Trovenna::RaceItemRewardDetail& reward) {
    QList<Goods> all;
    for (const int token : reward.item_ids) all << OfPiece(token);
    for (const auto& boosters : reward.boosters) all << OfBoosters(boosters.booster_id, boosters.amount);
    for (const auto& coins : reward.coins) all << OfCoins(coins.coin_type, coins.amount);
    for (const auto& tickets : reward.tickets)
        all.append({Tickets, tickets.ticket_id, double(tickets.amount)});
    return all;
}

void Goods::Check() const {
    const bool exists = kind == Coin      ? !Currency().isEmpty()
                        : kind == Booster ? BoosterKind::Find(id) != nullptr
                        : kind == Tickets ? !TicketType().isEmpty()
                                          : id > 0;
    if (!exists) throw Refusal{400, "The vault keeps no such thing."};

    constexpr double most = 1e10;  // beyond it a double has no five decimals
    // Written as a negation so that NaN is refused too. 0.000004 rounds to 0 units and is refused
    // as well.
    if (!(amount > 0 && amount <= most) || Units() == 0) throw Refusal{400, "The amount must be above 0."};
    // A sum of amounts may be off in its last binary digits.
    const double finest = kind == Coin ? FromUnits(Units()) : std::round(amount);
    // 0.1 + 0.2 passes, but 1.000001 coins or 2.5 boosters don't.
    if (std::abs(finest - amount) > 1e-9 + amount * 1e-15)
        throw Refusal{400, "The amount has too many decimals."};
}

}  // namespace server
