#include "server/account/Accounts.h"

#include <QPasswordDigestor>
#include <QRandomGenerator>

namespace server {

namespace {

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

Accounts::Accounts(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS accounts (id INTEGER PRIMARY KEY, email TEXT UNIQUE COLLATE NOCASE, name TEXT, address TEXT UNIQUE COLLATE NOCASE, avatar TEXT, description TEXT, vrx_id TEXT, first_web_login INTEGER, disabled INTEGER, is_bot INTEGER, guild_id INTEGER, guild_role TEXT, joined_at INTEGER, salt BLOB, password BLOB)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS balances (account_id INTEGER REFERENCES accounts, purse INTEGER, currency TEXT, amount REAL, PRIMARY KEY (account_id, purse, currency))");
}

bool Accounts::IsEmpty() {
    return !m_database.Value("SELECT 1 FROM accounts").isValid();
}

int Accounts::Add(const Account& account, const QString& password) {
    const QByteArray salt = NewSalt();
    const int id = m_database.Insert("INSERT INTO accounts (email, salt, password) VALUES (?, ?, ?)",
                                     {account.email.isEmpty() ? QVariant() : AsSent(account.email), salt,
                                      password.isEmpty() ? QByteArray() : Digest(password, salt)});
    Account added = account;
    added.id = id;
    Save(added);
    return id;
}

void Accounts::Save(const Account& account) {
    m_database.Run(
        "UPDATE accounts SET name = ?, address = ?, avatar = ?, description = ?, vrx_id = ?, first_web_login = ?, disabled = ?, is_bot = ?, guild_id = ?, guild_role = ?, joined_at = ? WHERE id = ?",
        {account.name, account.address, account.avatar, account.description, account.vrxId,
         account.firstWebLogin, account.disabled, account.isBot, account.guildId, account.guildRole,
         account.joinedAt, account.id});
}

std::optional<Account> Accounts::Find(int id) {
    return FindWhere("id = ?", {id});
}

std::optional<Account> Accounts::FindByEmail(const QString& email) {
    return FindWhere("email = ?", {AsSent(email)});
}

std::optional<Account> Accounts::FindByAddress(const QString& address) {
    return FindWhere("address = ?", {address});
}

std::optional<Account> Accounts::FindByPassword(const QString& email, const QString& password) {
    QSqlQuery row = m_database.Run("SELECT salt, password FROM accounts WHERE email = ?", {AsSent(email)});
    if (!row.next() || Digest(password, row.value(0).toByteArray()) != row.value(1).toByteArray()) return {};
    return FindByEmail(email);
}

double Accounts::Balance(int accountId, Purse purse, const QString& currency) {
    return m_database
        .Value("SELECT amount FROM balances WHERE account_id = ? AND purse = ? AND currency = ?",
               {accountId, int(purse), currency})
        .toDouble();
}

QList<std::pair<QString, double>> Accounts::Balances(int accountId, Purse purse) {
    QSqlQuery row = m_database.Run(
        "SELECT currency, amount FROM balances WHERE account_id = ? AND purse = ? ORDER BY rowid",
        {accountId, int(purse)});
    QList<std::pair<QString, double>> balances;
    while (row.next()) balances.append({row.value(0).toString(), row.value(1).toDouble()});
    return balances;
}

void Accounts::Pay(int accountId, Purse purse, const QString& currency, double amount) {
    // Rounded, or what binary fractions lose would pile up in the balance.
    m_database.Run(
        "INSERT INTO balances VALUES (?, ?, ?, round(?, 8)) ON CONFLICT DO UPDATE SET amount = round(amount + excluded.amount, 8)",
        {accountId, int(purse), currency, amount});
}

std::optional<Account> Accounts::FindWhere(const QString& condition, const QVariantList& values) {
    const QList<Account> found = ListWhere(condition, values);
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

QList<Account> Accounts::ListWhere(const QString& condition, const QVariantList& values) {
    QSqlQuery row = m_database.Run(
        "SELECT id, email, name, address, avatar, description, vrx_id, first_web_login, disabled, is_bot, guild_id, guild_role, joined_at FROM accounts WHERE " +
            condition + " ORDER BY id",
        values);
    QList<Account> accounts;
    while (row.next())
        accounts.append({row.value(0).toInt(), row.value(1).toString(), row.value(2).toString(),
                         row.value(3).toString(), row.value(4).toString(), row.value(5).toString(),
                         row.value(6).toString(), row.value(7).toBool(), row.value(8).toBool(),
                         row.value(9).toBool(), row.value(10).toInt(), row.value(11).toString(),
                         row.value(12).toLongLong()});
    return accounts;
}

}  // namespace server
