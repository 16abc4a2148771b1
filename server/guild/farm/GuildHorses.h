#pragma once

#include "api/records/AccountRecords.h"
#include "server/guild/Guilds.h"
#include "server/race/Races.h"

namespace server {

/// A horse that its owner has brought from their wallet into the guilds' farm.
struct GuildHorse {
    int horseId = 0;
    int guildId = 0;         // 0 while it waits to be put into a guild
    qint64 since = 0;        // when it came to where it is
    QList<int> offeredDays;  // empty while it isn't on the market
    Career career;           // of its races for this guild
};

struct GuildRental {
    int id = 0;
    int horseId = 0;
    int guildId = 0;
    int renterId = 0;
    int days = 0;
    qint64 startAt = 0, endAt = 0;
    bool isRunning = true;
};

/// A rented horse in a race, with the shares that its guild had when it was entered.
struct GuildRun {
    int raceId = 0;
    int horseId = 0;
    qint64 enteredAt = 0;  // tells a later entry in the same race from this one
    int guildId = 0;
    Guild::Shares shares;
};

/// Which horse is in which guild, who rents it, what it has earned there, and which horses a guild has shut
/// out.
class GuildHorses {
public:
    struct Ban {
        int horseId = 0;
        qint64 since = 0;
    };

    explicit GuildHorses(Database& database) : m_database(database) {}

    void Save(const GuildHorse& horse);
    void Remove(int horseId);
    std::optional<GuildHorse> Find(int horseId);
    QList<GuildHorse> In(int guildId) { return Where("guild_id = ?", {guildId}); }
    QList<GuildHorse> OwnedBy(int accountId) { return Where("owner_id = ?", {accountId}); }

    int CountIn(int guildId, int ownerId = 0);  // 0: whoever owns them
    int CountRentedBy(int guildId, int renterId);
    int CountLentBy(int guildId, int ownerId);  // that somebody rents now
    QList<int> OwnersIn(int guildId);

    void AddRental(const GuildRental& rental);
    void EndRental(int horseId, qint64 at);  // or when it was due, if that is earlier
    std::optional<GuildRental> RunningRental(int horseId);
    QList<GuildRental> RentalsDue(qint64 now);

    void AddRun(const GuildRun& run);
    std::optional<GuildRun> RunOf(const Entry& entry);

    void AddRevenue(int guildId, int horseId, const QString& currency, double amount);
    QList<Trovenna::ResourcesData> RevenueOf(int guildId, int horseId);

    void AddBan(int guildId, const Ban& ban);
    void RemoveBan(int guildId, int horseId);
    qint64 BannedSince(int guildId, int horseId);  // 0: it isn't
    QList<Ban> BansOf(int guildId);                // the latest first

    void Forget(int guildId);  // what is kept of a guild that is no more

private:
    QList<GuildHorse> Where(const QString& condition, const QVariantList& values);
    int Count(const QString& condition, const QVariantList& values);

    Database& m_database;
};

}  // namespace server
