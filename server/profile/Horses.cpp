#include "server/profile/Horses.h"

namespace server {

Career& Career::operator+=(const Career& other) {
    races += other.races;
    first += other.first;
    second += other.second;
    third += other.third;
    return *this;
}

QString RankOf(int stat) {
    QString name;
    for (const Rank& rank : Ranks)
        if (stat >= rank.from) name = rank.name;
    return name;
}

Horses::Horses(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS horses (id INTEGER PRIMARY KEY, owner_id INTEGER REFERENCES accounts, name TEXT, gender TEXT, region TEXT, racing_class INTEGER, level INTEGER, experience INTEGER, points INTEGER, bloodline INTEGER, characteristic INTEGER, run_type INTEGER, pattern INTEGER, speed INTEGER, stamina INTEGER, iq INTEGER, spirit INTEGER, muscle INTEGER, agility INTEGER, races INTEGER, first INTEGER, second INTEGER, third INTEGER, hair TEXT, outfit TEXT, active INTEGER, rested_at INTEGER, farm TEXT, renter_id INTEGER)");
    database.Run("CREATE INDEX IF NOT EXISTS horses_by_owner ON horses (owner_id)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS trainings (horse_id INTEGER PRIMARY KEY REFERENCES horses, unspent INTEGER, speed INTEGER, stamina INTEGER, iq INTEGER, spirit INTEGER, muscle INTEGER, agility INTEGER, abilities TEXT, vip_pass INTEGER)");
}

int Horses::Add(const Horse& horse) {
    const Horse::Stats& stats = horse.stats;
    return m_database.Insert(
        "INSERT INTO horses VALUES (NULL, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
        {horse.ownerId,
         horse.name,
         horse.gender,
         horse.region,
         horse.racingClass,
         horse.level,
         horse.experience,
         horse.points,
         horse.bloodline,
         horse.characteristic,
         horse.runType,
         horse.pattern,
         stats[0],
         stats[1],
         stats[2],
         stats[3],
         stats[4],
         stats[5],
         horse.career.races,
         horse.career.first,
         horse.career.second,
         horse.career.third,
         horse.hair,
         horse.outfit.join(','),
         horse.isActive,
         horse.restedAt,
         horse.farm,
         horse.renterId});
}

void Horses::Save(const Horse& horse) {
    m_database.Run(
        "UPDATE horses SET level = ?, experience = ?, points = ?, races = ?, first = ?, second = ?, third = ? WHERE id = ?",
        {horse.level, horse.experience, horse.points, horse.career.races, horse.career.first,
         horse.career.second, horse.career.third, horse.id});
}

void Horses::Move(int id, const QString& farm, int renterId) {
    m_database.Run("UPDATE horses SET farm = ?, renter_id = ? WHERE id = ?", {farm, renterId, id});
}

std::optional<Horse> Horses::Find(int id) {
    const QList<Horse> found = ListWhere("WHERE id = ?", {id});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

QList<Horse> Horses::OwnedBy(int accountId) {
    return ListWhere("WHERE owner_id = ? ORDER BY id", {accountId});
}

QList<Horse> Horses::OwnedOrRentedBy(int accountId) {
    return ListWhere("WHERE ? IN (owner_id, renter_id) ORDER BY id", {accountId});
}

Training Horses::TrainingOf(int horseId) {
    QSqlQuery row = m_database.Run("SELECT * FROM trainings WHERE horse_id = ?", {horseId});
    Training training;
    if (!row.next()) return training;
    int column = 1;
    training.unspent = row.value(column++).toInt();
    for (int& points : training.spent) points = row.value(column++).toInt();
    training.abilities = row.value(column++).toString().split(',', Qt::SkipEmptyParts);
    training.hasVipPass = row.value(column).toBool();
    return training;
}

void Horses::Train(const Horse& horse, const Training& training) {
    const auto listed = [](const Horse::Stats& stats) { return QVariantList(stats.begin(), stats.end()); };
    m_database.Run("INSERT OR REPLACE INTO trainings VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
                   QVariantList{horse.id, training.unspent} + listed(training.spent) +
                       QVariantList{training.abilities.join(','), training.hasVipPass});
    m_database.Run(
        "UPDATE horses SET speed = ?, stamina = ?, iq = ?, spirit = ?, muscle = ?, agility = ?, level = ?, experience = ? WHERE id = ?",
        listed(horse.stats) + QVariantList{horse.level, horse.experience, horse.id});
}

void Horses::Rename(int horseId, const QString& name) {
    m_database.Run("UPDATE horses SET name = ? WHERE id = ?", {name, horseId});
}

bool Horses::IsNameTaken(const QString& name) {
    return m_database.Value("SELECT 1 FROM horses WHERE name = ? COLLATE NOCASE", {name}).isValid();
}

QList<Horse> Horses::FreeBots(int racingClass) {
    return ListWhere(
        "WHERE owner_id IN (SELECT id FROM accounts WHERE is_bot) AND (? = 0 OR racing_class = ?) AND coalesce(farm, '') = '' AND id NOT IN (SELECT horse_id FROM entries WHERE place = 0)",
        {racingClass, racingClass});
}

QList<Horse> Horses::ListWhere(const QString& rest, const QVariantList& values) {
    QSqlQuery row = m_database.Run("SELECT * FROM horses " + rest, values);
    QList<Horse> horses;
    while (row.next()) {
        int column = 0;
        const auto next = [&] { return row.value(column++); };
        Horse horse;
        horse.id = next().toInt();
        horse.ownerId = next().toInt();
        horse.name = next().toString();
        horse.gender = next().toString();
        horse.region = next().toString();
        for (int* number : {&horse.racingClass, &horse.level, &horse.experience, &horse.points,
                            &horse.bloodline, &horse.characteristic, &horse.runType, &horse.pattern})
            *number = next().toInt();
        for (int& stat : horse.stats) stat = next().toInt();
        for (int* number :
             {&horse.career.races, &horse.career.first, &horse.career.second, &horse.career.third})
            *number = next().toInt();
        horse.hair = next().toString();
        horse.outfit = next().toString().split(',', Qt::SkipEmptyParts);
        horse.isActive = next().toBool();
        horse.restedAt = next().toLongLong();
        horse.farm = next().toString();
        horse.renterId = next().toInt();
        horses.append(horse);
    }
    return horses;
}

}  // namespace server
