#pragma once

#include "server/guildvault/stock/Goods.h"
#include "server/state/Database.h"

namespace server {

/// All that one player has given to a vault.
struct Donor {
    int accountId = 0;
    double orva = 0;
    double talin = 0;
    double seko = 0;
    int pieces = 0;
    int boosters = 0;
    int tickets = 0;

    double Worth() const;  // roughly, in ORVA: what donors are ranked by
};

/// Who gave what to which guild, and when.
class Donations {
public:
    explicit Donations(Database& database) : m_database(database) {}

    static qint64 StartOfMonth(qint64 now);  // by UTC

    void Log(int guildId, int accountId, const QList<Goods>& gifts, qint64 now);
    /// Of the gifts since then. The most generous comes first; of equals, who gave first.
    QList<Donor> Ranking(int guildId, qint64 since = 0);

private:
    Database& m_database;
};

}  // namespace server
