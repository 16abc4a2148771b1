#pragma once

#include <QRandomGenerator>

#include "server/account/Accounts.h"
#include "server/push/Pushes.h"

namespace server {

/// Lets horses into the gates of a race and out again. Refuses by throwing a Refusal.
class RaceGates {
public:
    static constexpr qint64 CancelLock = 15'000;  // how long a fresh entry can't be withdrawn

    RaceGates(Accounts& accounts, Horses& horses, Races& races, Pushes& pushes, QRandomGenerator& chance)
        : m_accounts(accounts), m_horses(horses), m_races(races), m_pushes(pushes), m_chance(chance) {}

    std::vector<std::function<void(const Entry&)>> onEntered;  // by a player

    /// Whether a horse may run in a race, whatever gates are free.
    static bool Suits(const Horse& horse, const Race& race);

    /// A player's race may be announced long before it opens.
    static void RequireOpened(const Race& race, qint64 now);

    void Enter(const Race& race, const Horse& horse, int gate, const QString& password, qint64 now);
    void Withdraw(const Race& race, int accountId, qint64 now);

    /// Fills gates with horses of the server's own players until so many are taken.
    void Fill(const Race& race, int wanted, qint64 now);

    /// Gives everybody their money back and sends the horses home. The gates still tell who was in them.
    void Clear(const Race& race, Canceller canceller);

private:
    Entry Take(const Race& race, const Horse& horse, int gate, int registered, qint64 now);

    Accounts& m_accounts;
    Horses& m_horses;
    Races& m_races;
    Pushes& m_pushes;
    QRandomGenerator& m_chance;
};

}  // namespace server
