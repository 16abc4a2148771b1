/*
 * Keeps the boosters in two tables, stacks for the bags and dopings for the horses, and moves
 * amounts between them. Every change of a bag ends in Give, and Take is a checked Give of a
 * negative amount. Equip and Unequip mirror each other, so the owner gets back what went in.
 */
#include "server/economy/Boosters.h"

#include "server/http/Answer.h"
#include "server/state/Table.h"

namespace server {

namespace {

const Table<Stack> StackTable{
    "stacks", {"id PRIMARY KEY", "owner_id REFERENCES accounts", "UNIQUE (owner_id, kind_id)"}};
const Table<Doping> DopingTable{"dopings",
                                {"id PRIMARY KEY AUTOINCREMENT", "horse_id REFERENCES horses",
                                 "owner_id REFERENCES accounts", "UNIQUE (horse_id, slot, position)"}};

}  // namespace

QList<Stack> Boosters::StacksOf(int accountId) {
    // Take leaves a used-up stack in the table with an amount of 0, so such rows are filtered out
    // here.
    return StackTable.Select(m_database, "WHERE owner_id = ? AND amount > 0 ORDER BY id", {accountId});
}

int Boosters::Held(int accountId, int kindId) {
    return m_database
        .Value("SELECT amount FROM stacks WHERE owner_id = ? AND kind_id = ?", {accountId, kindId})
        .toInt();
}

void Boosters::Give(int accountId, int kindId, int amount) {
    // Relies on the UNIQUE pair of owner and kind: the first gift inserts a row, and a later one
    // adds to it, so 5 and then 3 make 8.
    StackTable.Insert(m_database, {.ownerId = accountId, .kindId = kindId, .amount = amount},
                      "ON CONFLICT (owner_id, kind_id) DO UPDATE SET amount = amount + excluded.amount");
}

void Boosters::Take(int accountId, int kindId, int amount) {
    if (amount <= 0) throw Refusal{400, "The amount must be above 0.", "BAD_AMOUNT"};
    // Give doesn't look at the result, so this check is what keeps a stack from falling below 0.
    if (Held(accountId, kindId) < amount) throw Refusal{400, "You don't have enough items.", "TOO_FEW_ITEMS"};
    Give(accountId, kindId, -amount);
}

QList<Doping> Boosters::CarriedBy(int horseId) {
    return DopingTable.Select(m_database, "WHERE horse_id = ? ORDER BY id", {horseId});
}

void Boosters::Equip(const Doping& doping) {
    // Take throws if the bag holds too little, so it comes before the row is written.
    Take(doping.ownerId, doping.kindId, doping.amount);
    DopingTable.Insert(m_database, doping);
}

void Boosters::Unequip(const Doping& doping) {
    m_database.Run("DELETE FROM dopings WHERE id = ?", {doping.id});
    Give(doping.ownerId, doping.kindId, doping.amount);
}

}  // namespace server
