#include "server/account/Sessions.h"

#include <QCryptographicHash>
#include <QRandomGenerator>

#include "server/state/Table.h"

namespace server {

namespace {

struct Session {
    QByteArray token;
    int accountId = 0;
    qint64 expiresAt = 0;
    bool isSuperseded = false;
};
const Table<Session> SessionTable{"sessions", {"token PRIMARY KEY", "account_id REFERENCES accounts"}};

// The state file doesn't hold the tokens themselves, so that nobody signs in with a copy of it.
QByteArray Digest(const QString& token) {
    return QCryptographicHash::hash(token.toUtf8(), QCryptographicHash::Sha256);
}

}  // namespace

QString Sessions::Open(int accountId, qint64 now) {
    QByteArray random(32, '\0');
    QRandomGenerator::system()->generate(random.begin(), random.end());
    const QString token = QString::fromLatin1(random.toBase64(QByteArray::Base64UrlEncoding));

    m_database.Run("UPDATE sessions SET is_superseded = 1 WHERE account_id = ?", {accountId});
    SessionTable.Insert(m_database, {Digest(token), accountId, now + Lifetime});
    return token;
}

Sessions::Finding Sessions::Check(const QString& token, qint64 now) {
    const auto session =
        SessionTable.First(m_database, "WHERE token = ? AND expires_at > ?", {Digest(token), now});
    if (!session) return {};
    return {session->isSuperseded ? Standing::Superseded : Standing::Valid, session->accountId};
}

void Sessions::Expire(int accountId) {
    m_database.Run("DELETE FROM sessions WHERE account_id = ?", {accountId});
}

}  // namespace server
