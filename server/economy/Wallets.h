#pragma once

#include "server/state/Database.h"

namespace server {

/// The keys of the wallet stand-in: it signs with them, and the server knows its signatures again.
class Wallets {
public:
    explicit Wallets(Database& database) : m_database(database) {}

    void Add(const QString& address);
    QStringList Addresses();

    QString Sign(const QString& address, const QString& message);  // empty for an unknown address
    bool Verify(const QString& address, const QString& message, const QString& signature);

private:
    Database& m_database;
};

}  // namespace server
