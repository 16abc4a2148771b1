#pragma once

#include "server/economy/BoosterKinds.h"
#include "server/state/Database.h"

namespace server {

/// So many boosters of one kind in a player's bag.
struct Stack {
    static constexpr int Most = 999;  // that the shop fills a stack up to

    int id = 0;
    int ownerId = 0;
    int kindId = 0;
    int amount = 0;

    const BoosterKind& Kind() const { return BoosterKind::Of(kindId); }
};

/// Boosters in a slot of a horse. They stay their owner's, whoever has the horse.
struct Doping {
    int id = 0;
    int horseId = 0;
    int ownerId = 0;
    int kindId = 0;
    int amount = 0;
    QString slot;
    int position = 0;
};

/// The boosters in the players' bags and on their horses.
class Boosters {
public:
    explicit Boosters(Database& database) : m_database(database) {}

    QList<Stack> StacksOf(int accountId);  // none is empty
    int Held(int accountId, int kindId);
    void Give(int accountId, int kindId, int amount);
    void Take(int accountId, int kindId, int amount);  // refuses when there are fewer

    QList<Doping> CarriedBy(int horseId);
    void Equip(const Doping& doping);    // out of its owner's bag
    void Unequip(const Doping& doping);  // back into it

private:
    Database& m_database;
};

}  // namespace server
