#pragma once

#include <optional>

#include "server/state/Database.h"

namespace server {

/// An armour piece or a skin. There is one of each token: it lies in a bag, is worn, or is on sale.
struct Item {
    int token = 0;
    int ownerId = 0;  // 0: the game's own
    QString model;    // such as STORM_GUARD_HEAD
    int grade = 1;    // 1 to 5, from common to mythic
    int stat = 0;     // the Horse::Stat that it raises
    int horseId = 0;  // that wears it
    double price = 0;
    QString currency;

    static QStringList Models();  // all that there are

    bool IsOnSale() const { return price > 0; }
    QString Part() const;  // HEAD, BODY, LEG or SKIN
    QString Name() const;
    QString SetName() const;  // such as "Storm Guard"
};

/// So many tickets of one kind.
struct Ticket {
    int id = 0;
    int ownerId = 0;
    QString type;  // GOLD, SILVER or BRONZE
    int quantity = 0;
};

/// Armour, skins and tickets, and whose they are.
class Items {
public:
    explicit Items(Database& database);

    int Add(const Item& item);
    void Save(const Item& item);  // its owner, its horse and its price
    /// Puts the item on a horse, or with 0 into the bag. Races read a horse's outfit, so that is kept in
    /// step.
    void Move(Item item, int horseId);

    std::optional<Item> Find(int token);
    QList<Item> OwnedBy(int accountId);  // but for those on sale
    QList<Item> WornBy(int horseId);
    QList<Item> OnSale();  // the latest tokens first

    QList<Ticket> TicketsOf(int accountId);
    void GiveTickets(int accountId, const QString& type, int quantity);  // below 0 takes away

private:
    Database& m_database;
};

}  // namespace server
