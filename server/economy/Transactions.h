#pragma once

#include <QMap>
#include <functional>

#include "server/state/Database.h"

namespace server {

/// What players are to confirm in their wallets. A confirmed transaction has its effect at once, whether the
/// game still asks for it or not; it only takes some checks until the chain tells how it ended.
class Transactions {
public:
    enum class Status { Pending, Done, Failed };

    /// Changes the state as agreed; throws a Refusal when that has become impossible.
    using Effect = std::function<void(int accountId, const QByteArray& details)>;

    int checksUntilDone = 2;  // how many checks after the confirmation still find it pending
    bool allFail = false;

    explicit Transactions(Database& database) : m_database(database) {}

    void AddKind(const QString& kind, Effect effect) { m_effects.insert(kind, std::move(effect)); }

    /// Gives the nonce that names the transaction from now on.
    QString Prepare(int accountId, const QString& kind, const QByteArray& details);

    int OwnerOf(const QString& nonce);  // 0: there is no such transaction

    /// What the owner's wallet says to a prepared transaction.
    void Decide(const QString& nonce, bool confirmed);

    /// Asks the chain once more, on behalf of the player who prepared it.
    Status Check(int accountId, const QString& nonce);
    /// Asks once more after the player's confirmed ones of this kind; true while one is still on its way.
    bool HasPending(int accountId, const QString& kind);

private:
    bool Apply(const QString& kind, int accountId, const QByteArray& details);  // false: it was refused

    Database& m_database;
    QMap<QString, Effect> m_effects;
};

}  // namespace server
