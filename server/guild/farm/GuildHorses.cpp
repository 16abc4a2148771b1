/*
 * Keeps the guilds' horses in five tables: the place of a horse, its rentals, its runs in races,
 * its revenue and its bans. Owner and renter aren't stored with the place but come from the horses
 * table, which the queries on places join for that. No rights are checked and no transaction is
 * opened here, so a caller that changes a horse and its rental has to keep the two in step.
 */
#include "server/guild/farm/GuildHorses.h"

#include "server/state/Table.h"

namespace server {

namespace {

// The key allows a horse one row, and so one guild at a time. Save replaces that row whole, so a
// caller that moves a horse also passes the career and offered days that are to stay.
const Table<GuildHorse> HorseTable{"guild_horses", {"horse_id PRIMARY KEY REFERENCES horses"}};
const Table<GuildRental> RentalTable{
    "guild_rentals", {"id PRIMARY KEY", "horse_id REFERENCES horses", "renter_id REFERENCES accounts"}};

const Table<GuildRun> RunTable{
    "guild_runs",
    {"race_id REFERENCES races", "horse_id REFERENCES horses", "PRIMARY KEY (race_id, horse_id)"}};

struct HorseRevenue {
    int guildId = 0;
    int horseId = 0;
    QString currency;
    double amount = 0;
};
// There is no key: each payment is a row of its own, and RevenueOf sums them.
const Table<HorseRevenue> RevenueTable{"guild_horse_revenue", {"horse_id REFERENCES horses"}};

struct BannedHorse {
    int guildId = 0;
    GuildHorses::Ban ban;
};
const Table<BannedHorse> BanTable{"guild_horse_bans",
                                  {"horse_id REFERENCES horses", "PRIMARY KEY (guild_id, horse_id)"}};

}  // namespace

// Horses

void GuildHorses::Save(const GuildHorse& horse) {
    HorseTable.Replace(m_database, horse);
}

void GuildHorses::Remove(int horseId) {
    m_database.Run("DELETE FROM guild_horses WHERE horse_id = ?", {horseId});
}

std::optional<GuildHorse> GuildHorses::Find(int horseId) {
    return HorseTable.First(m_database, "WHERE horse_id = ?", {horseId});
}

QList<GuildHorse> GuildHorses::Where(const QString& condition, const QVariantList& values) {
    return HorseTable.Select(m_database, "JOIN horses ON id = horse_id WHERE " + condition, values);
}

// An ownerId of 0 makes the test true for whatever owner, as 0 IN (0, owner_id) holds, while 7 IN
// (0, owner_id) holds only where the owner is 7.
int GuildHorses::CountIn(int guildId, int ownerId) {
    return Count("guild_id = ? AND ? IN (0, owner_id)", {guildId, ownerId});
}

int GuildHorses::CountRentedBy(int guildId, int renterId) {
    return Count("guild_id = ? AND renter_id = ?", {guildId, renterId});
}

// A bare renter_id is true when it isn't 0, so horses without a renter drop out.
int GuildHorses::CountLentBy(int guildId, int ownerId) {
    return Count("guild_id = ? AND owner_id = ? AND renter_id", {guildId, ownerId});
}

int GuildHorses::Count(const QString& condition, const QVariantList& values) {
    return m_database
        .Value("SELECT count(*) FROM guild_horses JOIN horses ON id = horse_id WHERE " + condition, values)
        .toInt();
}

QList<int> GuildHorses::OwnersIn(int guildId) {
    QSqlQuery row = m_database.Run(
        "SELECT DISTINCT owner_id FROM guild_horses JOIN horses ON id = horse_id WHERE guild_id = ?",
        {guildId});
    QList<int> ids;
    while (row.next()) ids << row.value(0).toInt();
    return ids;
}

// Rentals

void GuildHorses::AddRental(const GuildRental& rental) {
    RentalTable.Insert(m_database, rental);
}

// A rental due at 1000 and ended at 700 gets 700 as its end; ended late, at 1200, it keeps 1000.
// The row stays as history, and rentals that ended before aren't touched.
void GuildHorses::EndRental(int horseId, qint64 at) {
    m_database.Run(
        "UPDATE guild_rentals SET is_running = 0, end_at = min(end_at, ?) WHERE horse_id = ? AND is_running",
        {at, horseId});
}

std::optional<GuildRental> GuildHorses::RunningRental(int horseId) {
    return RentalTable.First(m_database, "WHERE horse_id = ? AND is_running", {horseId});
}

QList<GuildRental> GuildHorses::RentalsDue(qint64 now) {
    return RentalTable.Select(m_database, "WHERE is_running AND end_at <= ? ORDER BY id", {now});
}

// Races

void GuildHorses::AddRun(const GuildRun& run) {
    RunTable.Replace(m_database, run);
}

// A horse can be entered again without a renter while the row of its earlier run is still there.
// The differing entered_at then keeps that old run from being found.
std::optional<GuildRun> GuildHorses::RunOf(const Entry& entry) {
    return RunTable.First(m_database, "WHERE race_id = ? AND horse_id = ? AND entered_at = ?",
                          {entry.raceId, entry.horseId, entry.enteredAt});
}

// Revenue

void GuildHorses::AddRevenue(int guildId, int horseId, const QString& currency, double amount) {
    RevenueTable.Insert(m_database, {guildId, horseId, currency, amount});
}

// Sums of doubles carry noise, as 0.1 + 0.2 gives 0.30000000000000004, and rounding to four places
// takes it off. A horse without revenue gives an empty list, not a zero.
QList<Trovenna::ResourcesData> GuildHorses::RevenueOf(int guildId, int horseId) {
    QSqlQuery row = m_database.Run(
        "SELECT round(sum(amount), 4), currency FROM guild_horse_revenue WHERE guild_id = ? AND horse_id = ? GROUP BY currency",
        {guildId, horseId});
    QList<Trovenna::ResourcesData> revenue;
    while (row.next()) revenue.append({row.value(0).toDouble(), row.value(1).toString()});
    return revenue;
}

// The blacklist

void GuildHorses::AddBan(int guildId, const Ban& ban) {
    BanTable.Insert(m_database, {guildId, ban});
}

void GuildHorses::RemoveBan(int guildId, int horseId) {
    m_database.Run("DELETE FROM guild_horse_bans WHERE guild_id = ? AND horse_id = ?", {guildId, horseId});
}

qint64 GuildHorses::BannedSince(int guildId, int horseId) {
    return m_database
        .Value("SELECT since FROM guild_horse_bans WHERE guild_id = ? AND horse_id = ?", {guildId, horseId})
        .toLongLong();
}

QList<GuildHorses::Ban> GuildHorses::BansOf(int guildId) {
    QList<Ban> bans;
    for (const BannedHorse& each :
         BanTable.Select(m_database, "WHERE guild_id = ? ORDER BY since DESC, horse_id", {guildId}))
        bans << each.ban;
    return bans;
}

/// Its runs stay: such a race still owes the owner a share.
void GuildHorses::Forget(int guildId) {
    // A placeholder can't stand for a table name, so the name goes into the text. It comes only
    // from this fixed list.
    for (const char* table : {"guild_horse_revenue", "guild_horse_bans"})
        m_database.Run(QString("DELETE FROM %1 WHERE guild_id = ?").arg(table), {guildId});
}

}  // namespace server
