#include "server/economy/Wallets.h"

#include <QMessageAuthenticationCode>
#include <QRandomGenerator>

namespace server {

Wallets::Wallets(Database& database) : m_database(database) {
    database.Run("CREATE TABLE IF NOT EXISTS wallets (address TEXT PRIMARY KEY COLLATE NOCASE, key BLOB)");
}

void Wallets::Add(const QString& address) {
    QByteArray key(32, '\0');
    QRandomGenerator::system()->generate(key.begin(), key.end());
    m_database.Run("INSERT INTO wallets VALUES (?, ?)", {address, key});
}

QStringList Wallets::Addresses() {
    QSqlQuery row = m_database.Run("SELECT address FROM wallets ORDER BY rowid");
    QStringList addresses;
    while (row.next()) addresses << row.value(0).toString();
    return addresses;
}

QString Wallets::Sign(const QString& address, const QString& message) {
    const QVariant key = m_database.Value("SELECT key FROM wallets WHERE address = ?", {address});
    if (!key.isValid()) return {};
    return "0x" + QString::fromLatin1(QMessageAuthenticationCode::hash(message.toUtf8(), key.toByteArray(),
                                                                       QCryptographicHash::Sha256)
                                          .toHex());
}

bool Wallets::Verify(const QString& address, const QString& message, const QString& signature) {
    return !signature.isEmpty() && signature == Sign(address, message);
}

}  // namespace server
