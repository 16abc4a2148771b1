#include "server/economy/Boosters.h"

#include "server/http/Answer.h"

namespace server {

Boosters::Boosters(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS stacks (id INTEGER PRIMARY KEY, owner_id INTEGER REFERENCES accounts, kind_id INTEGER, amount INTEGER, UNIQUE (owner_id, kind_id))");
    database.Run(
        "CREATE TABLE IF NOT EXISTS dopings (id INTEGER PRIMARY KEY AUTOINCREMENT, horse_id INTEGER REFERENCES horses, owner_id INTEGER REFERENCES accounts, kind_id INTEGER, amount INTEGER, slot TEXT, position INTEGER, UNIQUE (horse_id, slot, position))");
}

QList<Stack> Boosters::StacksOf(int accountId) {
    QSqlQuery row = m_database.Run(
        "SELECT id, kind_id, amount FROM stacks WHERE owner_id = ? AND amount > 0 ORDER BY id", {accountId});
    QList<Stack> stacks;
    while (row.next()) stacks.append({row.value(0).toInt(), row.value(1).toInt(), row.value(2).toInt()});
    return stacks;
}

int Boosters::Held(int accountId, int kindId) {
    return m_database
        .Value("SELECT amount FROM stacks WHERE owner_id = ? AND kind_id = ?", {accountId, kindId})
        .toInt();
}

void Boosters::Give(int accountId, int kindId, int amount) {
    m_database.Run(
        "INSERT INTO stacks VALUES (NULL, ?, ?, ?) ON CONFLICT (owner_id, kind_id) DO UPDATE SET amount = amount + excluded.amount",
        {accountId, kindId, amount});
}

void Boosters::Take(int accountId, int kindId, int amount) {
    if (amount <= 0) throw Refusal{400, "The amount must be above 0.", "BAD_AMOUNT"};
    if (Held(accountId, kindId) < amount) throw Refusal{400, "You don't have enough items.", "TOO_FEW_ITEMS"};
    Give(accountId, kindId, -amount);
}

QList<Doping> Boosters::CarriedBy(int horseId) {
    QSqlQuery row = m_database.Run(
        "SELECT id, owner_id, kind_id, amount, slot, position FROM dopings WHERE horse_id = ? ORDER BY id",
        {horseId});
    QList<Doping> dopings;
    while (row.next())
        dopings.append({row.value(0).toInt(), horseId, row.value(1).toInt(), row.value(2).toInt(),
                        row.value(3).toInt(), row.value(4).toString(), row.value(5).toInt()});
    return dopings;
}

void Boosters::Equip(const Doping& doping) {
    Take(doping.ownerId, doping.kindId, doping.amount);
    m_database.Run(
        "INSERT INTO dopings VALUES (NULL, ?, ?, ?, ?, ?, ?)",
        {doping.horseId, doping.ownerId, doping.kindId, doping.amount, doping.slot, doping.position});
}

void Boosters::Unequip(const Doping& doping) {
    m_database.Run("DELETE FROM dopings WHERE id = ?", {doping.id});
    Give(doping.ownerId, doping.kindId, doping.amount);
}

}  // namespace server
