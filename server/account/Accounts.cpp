#include "server/account/Accounts.h"

#include <QPasswordDigestor>
#include <QRandomGenerator>

#include "engine/data/Decimal.h"
#include "server/state/Table.h"

namespace server {

namespace {

const Table<Account> AccountTable{"accounts",
                                  {"id PRIMARY KEY", "email COLLATE NOCASE", "address COLLATE NOCASE"}};

struct Password {
    int accountId = 0;
    QByteArray salt, digest;
};
const Table<Password> PasswordTable{"passwords", {"account_id PRIMARY KEY REFERENCES accounts"}};

struct PurseLine {
    int accountId = 0;
    Accounts::Purse purse{};
    QString currency;
    double amount = 0;
};
const Table<PurseLine> PurseTable{
    "balances", {"account_id REFERENCES accounts", "PRIMARY KEY (account_id, purse, currency)"}};

// The game sends "TRUE" as the JSON value true, so letter case can't matter for these two words.
QString AsSent(const QString& text) {
    const QString lower = text.toLower();
    return lower == "true" || lower == "false" ? lower : text;
}

QByteArray Digest(const QString& password, const QByteArray& salt) {
    return QPasswordDigestor::deriveKeyPbkdf2(QCryptographicHash::Sha256, AsSent(password).toUtf8(), salt,
                                              10'000, 32);
}

QByteArray NewSalt() {
    QByteArray salt(16, '\0');
    QRandomGenerator::system()->generate(salt.begin(), salt.end());
    return salt;
}

}  // namespace

double CoinsOf(double amount) {
    return engine::Decimal::FromDouble(amount).Round(8).ToDouble();
}

Accounts::Accounts(Database& database) : m_database(database) {
    for (const char* column : {"email", "address"})
        database.Run(
            QString("CREATE UNIQUE INDEX IF NOT EXISTS one_%1 ON accounts (%1) WHERE %1 != ''").arg(column));
}

bool Accounts::IsEmpty() {
    return !m_database.Value("SELECT 1 FROM accounts").isValid();
}

int Accounts::Add(const Account& account, const QString& password) {
    Account added = account;
    added.email = AsSent(account.email);
    const int id = AccountTable.Insert(m_database, added);
    const QByteArray salt = NewSalt();
    if (!password.isEmpty()) PasswordTable.Insert(m_database, {id, salt, Digest(password, salt)});
    return id;
}

void Accounts::Save(const Account& account) {
    AccountTable.Update(m_database, account);
}

std::optional<Account> Accounts::Find(int id) {
    return AccountTable.First(m_database, "WHERE id = ?", {id});
}

std::optional<Account> Accounts::FindByEmail(const QString& email) {
    return AccountTable.First(m_database, "WHERE email = ?", {AsSent(email)});
}

std::optional<Account> Accounts::FindByAddress(const QString& address) {
    return AccountTable.First(m_database, "WHERE address = ?", {address});
}

std::optional<Account> Accounts::FindByPassword(const QString& email, const QString& password) {
    const std::optional<Account> account = FindByEmail(email);
    const auto kept = PasswordTable.First(m_database, "WHERE account_id = ?", {account ? account->id : 0});
    return kept && Digest(password, kept->salt) == kept->digest ? account : std::nullopt;
}

double Accounts::Balance(int accountId, Purse purse, const QString& currency) {
    return m_database
        .Value("SELECT amount FROM balances WHERE account_id = ? AND purse = ? AND currency = ?",
               {accountId, int(purse), currency})
        .toDouble();
}

QList<std::pair<QString, double>> Accounts::Balances(int accountId, Purse purse) {
    QList<std::pair<QString, double>> balances;
    for (const PurseLine& line : PurseTable.Select(
             m_database, "WHERE account_id = ? AND purse = ? ORDER BY rowid", {accountId, int(purse)}))
        balances.append({line.currency, line.amount});
    return balances;
}

void Accounts::Pay(int accountId, Purse purse, const QString& currency, double amount) {
    // Rounded, or what binary fractions lose would pile up in the balance.
    PurseTable.Insert(m_database, {accountId, purse, currency, CoinsOf(amount)},
                      "ON CONFLICT DO UPDATE SET amount = round(amount + excluded.amount, 8)");
}

}  // namespace server
