#include "server/guild/farm/GuildHorses.h"

namespace server {

GuildHorses::GuildHorses(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_horses (horse_id INTEGER PRIMARY KEY REFERENCES horses, guild_id INTEGER, since INTEGER, offered_days TEXT, races INTEGER, first INTEGER, second INTEGER, third INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_rentals (id INTEGER PRIMARY KEY, horse_id INTEGER REFERENCES horses, guild_id INTEGER, renter_id INTEGER REFERENCES accounts, days INTEGER, start_at INTEGER, end_at INTEGER, running INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_horse_revenue (guild_id INTEGER, horse_id INTEGER REFERENCES horses, currency TEXT, amount REAL)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS guild_horse_bans (guild_id INTEGER, horse_id INTEGER REFERENCES horses, since INTEGER, PRIMARY KEY (guild_id, horse_id))");
}

// Horses

void GuildHorses::Save(const GuildHorse& horse) {
    QStringList days;
    for (int day : horse.offeredDays) days << QString::number(day);
    const Career& career = horse.career;
    m_database.Run("INSERT OR REPLACE INTO guild_horses VALUES (?, ?, ?, ?, ?, ?, ?, ?)",
                   {horse.horseId, horse.guildId, horse.since, days.join(' '), career.races, career.first,
                    career.second, career.third});
}

void GuildHorses::Remove(int horseId) {
    m_database.Run("DELETE FROM guild_horses WHERE horse_id = ?", {horseId});
}

std::optional<GuildHorse> GuildHorses::Find(int horseId) {
    const QList<GuildHorse> found = Where("horse_id = ?", {horseId});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

QList<GuildHorse> GuildHorses::Where(const QString& condition, const QVariantList& values) {
    QSqlQuery row = m_database.Run(
        "SELECT guild_horses.* FROM guild_horses JOIN horses ON id = horse_id WHERE " + condition, values);
    const auto number = [&](int column) { return row.value(column).toInt(); };
    QList<GuildHorse> horses;
    while (row.next()) {
        horses.append({number(0),
                       number(1),
                       row.value(2).toLongLong(),
                       {},
                       {number(4), number(5), number(6), number(7)}});
        for (const QString& day : row.value(3).toString().split(' ', Qt::SkipEmptyParts))
            horses.last().offeredDays << day.toInt();
    }
    return horses;
}

int GuildHorses::CountIn(int guildId, int ownerId) {
    return Count("guild_id = ? AND ? IN (0, owner_id)", {guildId, ownerId});
}

int GuildHorses::CountRentedBy(int guildId, int renterId) {
    return Count("guild_id = ? AND renter_id = ?", {guildId, renterId});
}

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
    m_database.Run(
        "INSERT INTO guild_rentals VALUES (NULL, ?, ?, ?, ?, ?, ?, 1)",
        {rental.horseId, rental.guildId, rental.renterId, rental.days, rental.startAt, rental.endAt});
}

void GuildHorses::EndRental(int horseId, qint64 at) {
    m_database.Run(
        "UPDATE guild_rentals SET running = 0, end_at = min(end_at, ?) WHERE horse_id = ? AND running",
        {at, horseId});
}

std::optional<GuildRental> GuildHorses::RunningRental(int horseId) {
    const QList<GuildRental> found = RentalsWhere("horse_id = ? AND running", {horseId});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

std::optional<GuildRental> GuildHorses::RentalAt(int horseId, int renterId, qint64 time) {
    const QList<GuildRental> found = RentalsWhere(
        "horse_id = ? AND renter_id = ? AND ? BETWEEN start_at AND end_at", {horseId, renterId, time});
    return found.isEmpty() ? std::nullopt : std::optional(found.last());
}

QList<GuildRental> GuildHorses::RentalsWhere(const QString& condition, const QVariantList& values) {
    QSqlQuery row = m_database.Run("SELECT * FROM guild_rentals WHERE " + condition + " ORDER BY id", values);
    QList<GuildRental> rentals;
    while (row.next())
        rentals.append({row.value(0).toInt(), row.value(1).toInt(), row.value(2).toInt(),
                        row.value(3).toInt(), row.value(4).toInt(), row.value(5).toLongLong(),
                        row.value(6).toLongLong()});
    return rentals;
}

// Revenue

void GuildHorses::AddRevenue(int guildId, int horseId, const QString& currency, double amount) {
    m_database.Run("INSERT INTO guild_horse_revenue VALUES (?, ?, ?, ?)",
                   {guildId, horseId, currency, amount});
}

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
    m_database.Run("INSERT INTO guild_horse_bans VALUES (?, ?, ?)", {guildId, ban.horseId, ban.since});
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
    QSqlQuery row = m_database.Run(
        "SELECT horse_id, since FROM guild_horse_bans WHERE guild_id = ? ORDER BY since DESC, horse_id",
        {guildId});
    QList<Ban> bans;
    while (row.next()) bans.append({row.value(0).toInt(), row.value(1).toLongLong()});
    return bans;
}

/// Its rentals stay: a race that was entered under one still owes the owner a share.
void GuildHorses::Forget(int guildId) {
    for (const char* table : {"guild_horse_revenue", "guild_horse_bans"})
        m_database.Run(QString("DELETE FROM %1 WHERE guild_id = ?").arg(table), {guildId});
}

}  // namespace server
