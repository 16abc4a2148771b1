/*
 * Keeps one random key for each wallet address in the database and signs messages with it by
 * HMAC-SHA256. Verify signs the message again and compares, so a signature holds only as long as
 * the key stays the same.
 */
#include "server/economy/Wallets.h"

#include <QMessageAuthenticationCode>
#include <QRandomGenerator>

#include "server/state/Table.h"

namespace server {

namespace {

struct WalletKey {
    QString address;
    QByteArray key;
};
// NOCASE makes spellings that differ only in the case of ASCII letters the same address, for
// lookups as well as for the primary key.
const Table<WalletKey> KeyTable{"wallets", {"address PRIMARY KEY COLLATE NOCASE"}};

}  // namespace

void Wallets::Add(const QString& address) {
    QByteArray key(32, '\0');
    QRandomGenerator::system()->generate(key.begin(), key.end());
    KeyTable.Insert(m_database, {address, key});
}

QStringList Wallets::Addresses() {
    QStringList addresses;
    for (const WalletKey& wallet : KeyTable.Select(m_database, "ORDER BY rowid")) addresses << wallet.address;
    return addresses;
}

QString Wallets::Sign(const QString& address, const QString& message) {
    const auto wallet = KeyTable.First(m_database, "WHERE address = ?", {address});
    if (!wallet) return {};
    return "0x" + QString::fromLatin1(QMessageAuthenticationCode::hash(message.toUtf8(), wallet->key,
                                                                       QCryptographicHash::Sha256)
                                          .toHex());
}

bool Wallets::Verify(const QString& address, const QString& message, const QString& signature) {
    // Sign gives an empty text for an unknown address, so without the first check an empty
    // signature would match there.
    return !signature.isEmpty() && signature == Sign(address, message);
}

}  // namespace server
