#pragma once

#include "server/guildvault/stock/Goods.h"
#include "server/state/Database.h"

namespace server {

class Accounts;
class Boosters;
class Items;

/// One line of a vault's books.
struct Holding {
    Goods goods;       // all that lies there, what is in use too
    double inUse = 0;  // promised to the places of a race
    double paid = 0;   // given out as rewards so far

    double Free() const;
};

/// What the guilds keep. Goods come in from a player or from the guild's revenue, are promised to a race, and
/// leave as a reward or a fee. A step that the stock doesn't allow is refused with 400 and changes nothing.
class Vaults {
public:
    Vaults(Database& database, Accounts& accounts, Items& items, Boosters& boosters);

    /// In the order they first came in. What has all been paid out is still listed, with nothing left.
    QList<Holding> HoldingsOf(int guildId, Goods::Kind kind);
    Holding Find(int guildId, const Goods& which);  // whatever its amount; an empty one where there is none

    /// Refuses unless the player has all this to give away.
    void RequireOwned(int accountId, const QList<Goods>& gifts);
    void TakeFrom(int accountId, int guildId, const QList<Goods>& gifts);

    void Give(int guildId, const Goods& goods);   // from the guild's revenue, or a fee that comes back
    void Spend(int guildId, const Goods& goods);  // out of what is free, for a fee or a prize pool

    void Reserve(int guildId, const Goods& goods);                // out of what is free
    void Release(int guildId, const Goods& goods);                // what was reserved is free again
    void PayOut(int guildId, const Goods& goods, int accountId);  // what was reserved is the player's

private:
    bool Owns(int accountId, const Goods& goods);
    void Hand(int accountId, const Goods& goods, int sign);
    /// Each factor says how often the goods are added to that column.
    void Book(int guildId, const Goods& goods, int quantity, int inUse, int paid);

    Database& m_database;
    Accounts& m_accounts;
    Items& m_items;
    Boosters& m_boosters;
};

}  // namespace server
