#pragma once

#include <QString>
#include <optional>

#include "server/state/Database.h"

namespace server {

struct Account {
    int id = 0;
    QString email;  // empty for players who only sign in by wallet
    QString name;
    QString address;  // of the wallet
    QString avatar;
    QString description;
    QString vrxId;
    bool firstWebLogin = false;
    bool disabled = false;
    bool isBot = false;  // one of the server's own players, who fill the gates
    int guildId = 0;
    QString guildRole;
    qint64 joinedAt = 0;
};

/// An amount as balances hold it, to eight decimals. All that moves is cut so, or one side would lose less
/// than the other gets.
double CoinsOf(double amount);

/// The players, with their passwords and what they own in each currency.
class Accounts {
public:
    explicit Accounts(Database& database);

    bool IsEmpty();
    int Add(const Account& account, const QString& password = {});
    void Save(const Account& account);  // all but the password

    std::optional<Account> Find(int id);
    std::optional<Account> FindByEmail(const QString& email);
    std::optional<Account> FindByAddress(const QString& address);

    /// The account of an e-mail and password; none when either is wrong.
    std::optional<Account> FindByPassword(const QString& email, const QString& password);

    // What lies in the game itself and what lies in the player's wallet are counted apart.
    enum class Purse { InGame, Wallet };
    double Balance(int accountId, Purse purse, const QString& currency);
    QList<std::pair<QString, double>> Balances(int accountId, Purse purse);
    void Pay(int accountId, Purse purse, const QString& currency, double amount);  // below 0 takes away

private:
    Database& m_database;
};

}  // namespace server
