#include "server/account/Sessions.h"

#include <QCryptographicHash>
#include <QRandomGenerator>

namespace server {

namespace {

// The state file doesn't hold the tokens themselves, so that nobody signs in with a copy of it.
QByteArray Digest(const QString& token) {
    return QCryptographicHash::hash(token.toUtf8(), QCryptographicHash::Sha256);
}

}  // namespace

Sessions::Sessions(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS sessions (token BLOB PRIMARY KEY, account_id INTEGER REFERENCES accounts, expires_at INTEGER, superseded INTEGER DEFAULT 0)");
}

QString Sessions::Open(int accountId, qint64 now) {
    QByteArray random(32, '\0');
    QRandomGenerator::system()->generate(random.begin(), random.end());
    const QString token = QString::fromLatin1(random.toBase64(QByteArray::Base64UrlEncoding));

    m_database.Run("UPDATE sessions SET superseded = 1 WHERE account_id = ?", {accountId});
    m_database.Run("INSERT INTO sessions (token, account_id, expires_at) VALUES (?, ?, ?)",
                   {Digest(token), accountId, now + Lifetime});
    return token;
}

Sessions::Finding Sessions::Check(const QString& token, qint64 now) {
    QSqlQuery row =
        m_database.Run("SELECT account_id, superseded FROM sessions WHERE token = ? AND expires_at > ?",
                       {Digest(token), now});
    if (!row.next()) return {};
    return {row.value(1).toBool() ? Standing::Superseded : Standing::Valid, row.value(0).toInt()};
}

void Sessions::Expire(int accountId) {
    m_database.Run("DELETE FROM sessions WHERE account_id = ?", {accountId});
}

}  // namespace server
