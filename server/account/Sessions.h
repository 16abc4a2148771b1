#pragma once

#include <QString>

#include "server/Clock.h"
#include "server/state/Database.h"

namespace server {

/// Who is signed in. Only the newest sign-in of an account counts; the older ones are remembered as such.
class Sessions {
public:
    static constexpr qint64 Lifetime = 30 * Day;

    enum class Standing { Valid, Superseded, Unknown };
    struct Finding {
        Standing standing = Standing::Unknown;
        int accountId = 0;
    };

    explicit Sessions(Database& database) : m_database(database) {}

    QString Open(int accountId, qint64 now);  // gives the access token
    Finding Check(const QString& token, qint64 now);
    void Expire(int accountId);

private:
    Database& m_database;
};

}  // namespace server
