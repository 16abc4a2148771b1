#include "server/race/Races.h"
#include "server/Clock.h"

namespace server {

QString NameOf(RaceStatus status) {
    static constexpr std::array names{"OPEN", "SCHEDULING", "WAITING", "LIVE", "RESULT", "CLOSED", "CANCEL"};
    return names[std::size_t(status)];
}

QString NameOfClass(int racingClass) {
    return racingClass ? "Class " + QString::number(racingClass) : QString("FreeStyle");
}

QString NameOfGate(int gate) {
    return "GATE_" + QString::number(gate);
}

qint64 Race::NextStatusAt() const {
    switch (status) {
        case RaceStatus::Open:
            return schedulingAt;
        case RaceStatus::Scheduling:
            return waitingAt;
        case RaceStatus::Waiting:
            return startAt;
        default:
            return endAt;
    }
}

Races::Races(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS races (id INTEGER PRIMARY KEY, name TEXT, status INTEGER, region TEXT, racing_class INTEGER, distance INTEGER, field TEXT, weather TEXT, entry_fee REAL, prize REAL, min_gate INTEGER, max_gate INTEGER, jackpot INTEGER, author_id INTEGER, password TEXT, seed INTEGER, open_at INTEGER, scheduling_at INTEGER, waiting_at INTEGER, start_at INTEGER, end_at INTEGER, course TEXT, special INTEGER, guild_id INTEGER, factors_off INTEGER, legacy INTEGER, license INTEGER, record_horse_id INTEGER, start_type INTEGER, prizes TEXT, creation_fee REAL, created_at INTEGER)");
    database.Run("CREATE INDEX IF NOT EXISTS races_by_status ON races (status, open_at)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS entries (race_id INTEGER REFERENCES races, horse_id INTEGER REFERENCES horses, owner_id INTEGER REFERENCES accounts, gate INTEGER, run_type INTEGER, speed INTEGER, stamina INTEGER, iq INTEGER, spirit INTEGER, muscle INTEGER, agility INTEGER, entered_at INTEGER, place INTEGER, time INTEGER, prize REAL, experience INTEGER, outfit TEXT, PRIMARY KEY (race_id, horse_id), UNIQUE (race_id, gate))");
    database.Run("CREATE INDEX IF NOT EXISTS entries_by_horse ON entries (horse_id, race_id)");
    database.Run("CREATE INDEX IF NOT EXISTS entries_to_run ON entries (place) WHERE place = 0");
    database.Run(
        "CREATE TABLE IF NOT EXISTS best_times (region TEXT, distance INTEGER, field TEXT, horse_id INTEGER, race_id INTEGER, time INTEGER, set_at INTEGER, racing_class INTEGER, PRIMARY KEY (region, distance, field, racing_class))");
}

int Races::Add(const Race& race) {
    QStringList prizes;
    for (const double prize : race.prizes) prizes << QString::number(prize, 'f', 5);
    return m_database.Insert(
        "INSERT INTO races VALUES (NULL, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, 0, ?, ?, ?, ?)",
        {race.name,         int(race.status),    race.region,      race.racingClass, race.distance,
         race.field,        race.weather,        race.entryFee,    race.prize,       race.minGate,
         race.maxGate,      race.jackpot,        race.authorId,    race.password,    race.seed,
         race.openAt,       race.schedulingAt,   race.waitingAt,   race.startAt,     race.endAt,
         race.course,       race.isSpecial,      race.guildId,     race.factorsOff,  race.isLegacy,
         race.needsLicense, int(race.startType), prizes.join(','), race.creationFee, race.createdAt});
}

void Races::MarkRecord(int raceId, int horseId) {
    m_database.Run("UPDATE races SET record_horse_id = ? WHERE id = ?", {horseId, raceId});
}

int Races::CreatedOnDayOf(const Race& race) {
    return m_database
        .Value(
            "SELECT count(*) FROM races WHERE guild_id = ? AND (guild_id != 0 OR author_id = ?) AND region = ? AND created_at >= ?",
            {race.guildId, race.authorId, race.region, race.createdAt / Day * Day})
        .toInt();
}

void Races::Save(const Race& race) {
    m_database.Run(
        "UPDATE races SET status = ?, scheduling_at = ?, waiting_at = ?, start_at = ?, end_at = ? WHERE id = ?",
        {int(race.status), race.schedulingAt, race.waitingAt, race.startAt, race.endAt, race.id});
}

std::optional<Race> Races::Find(int id) {
    const QList<Race> found = ListWhere("WHERE id = ?", {id});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

Races::Page Races::List(const Filter& filter) {
    QStringList conditions{"TRUE"};
    QVariantList values;
    const auto require = [&](const QString& condition, const QVariantList& with = {}) {
        conditions << condition;
        values << with;
    };
    if (!filter.statuses.isEmpty()) {
        QVariantList statuses;
        for (const RaceStatus status : filter.statuses) statuses << int(status);
        require("status IN (?" + QString(", ?").repeated(statuses.size() - 1) + ")", statuses);
    }
    if (filter.ids)
        require("id IN (0" + QString(", ?").repeated(filter.ids->size()) + ")",
                QVariantList(filter.ids->begin(), filter.ids->end()));
    if (!filter.region.isEmpty()) require("region = ?", {filter.region});
    if (!filter.name.isEmpty()) require("instr(lower(name), lower(?)) > 0", {filter.name});
    if (filter.racingClass) require("racing_class = ?", {*filter.racingClass});
    if (filter.isPrivate) require("(password != '') = ?", {*filter.isPrivate});
    if (filter.onlyFree) require("entry_fee = 0");
    if (filter.withoutSpecial) require("NOT special");
    if (filter.onlyPlayerMade) require("author_id != 0 AND guild_id = 0");
    if (filter.ownerId) require("id IN (SELECT race_id FROM entries WHERE owner_id = ?)", {filter.ownerId});
    if (filter.authorId) require("author_id = ?", {filter.authorId});
    if (filter.guildId) require("guild_id = ?", {filter.guildId});

    const QString where = "WHERE " + conditions.join(" AND ");
    Page page{.total = m_database.Value("SELECT count(*) FROM races " + where, values).toInt()};
    QStringList order{"id IN (SELECT race_id FROM entries WHERE owner_id = ?) DESC"};
    values << filter.ownersFirst;
    if (filter.finishedLast) {
        order << "status > ?"
              << "start_at * (status > ?) DESC";
        values << int(RaceStatus::Live) << int(RaceStatus::Live);
    }
    order << (filter.newestFirst ? "start_at DESC" : "start_at") << "id";
    values << filter.limit << qint64(filter.limit) * (qMax(filter.page, 1) - 1);
    page.races = ListWhere(where + " ORDER BY " + order.join(", ") + " LIMIT ? OFFSET ?", values);
    return page;
}

QList<Race> Races::Unfinished() {
    return ListWhere("WHERE status <= ? ORDER BY start_at, id", {int(RaceStatus::Live)});
}

QList<Race> Races::SpecialRacesOfDay(qint64 time) {
    return ListWhere("WHERE special AND start_at / ? = ? ORDER BY start_at, id", {Day, time / Day});
}

qint64 Races::LastStart() {
    constexpr qint64 LongNotice = Hour;  // such races stand beside the calendar, as do those of players
    return m_database
        .Value("SELECT max(start_at) FROM races WHERE author_id = 0 AND start_at - open_at < ?", {LongNotice})
        .toLongLong();
}

void Races::AddEntry(const Entry& entry) {
    const Horse::Stats& stats = entry.stats;
    m_database.Run("INSERT INTO entries VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, 0, 0, 0, 0, ?)",
                   {entry.raceId, entry.horseId, entry.ownerId, entry.gate, entry.runType, stats[0], stats[1],
                    stats[2], stats[3], stats[4], stats[5], entry.enteredAt, entry.outfit.join(',')});
}

void Races::SaveEntry(const Entry& entry) {
    m_database.Run(
        "UPDATE entries SET place = ?, time = ?, prize = ?, experience = ? WHERE race_id = ? AND horse_id = ?",
        {entry.place, entry.time, entry.prize, entry.experience, entry.raceId, entry.horseId});
}

void Races::RemoveEntry(int raceId, int horseId) {
    m_database.Run("DELETE FROM entries WHERE race_id = ? AND horse_id = ?", {raceId, horseId});
}

bool Races::IsEntered(int horseId) {
    return m_database.Value("SELECT 1 FROM entries WHERE horse_id = ? AND place = 0", {horseId}).isValid();
}

bool Races::IsAtCourse(int horseId) {
    return m_database
        .Value("SELECT 1 FROM entries JOIN races ON id = race_id WHERE horse_id = ? AND status IN (?, ?)",
               {horseId, int(RaceStatus::Waiting), int(RaceStatus::Live)})
        .isValid();
}

QList<Entry> Races::Entries(int raceId) {
    return EntriesWhere("WHERE race_id = ? ORDER BY gate", {raceId});
}

QList<Entry> Races::Past(int horseId, int most) {
    return EntriesWhere("WHERE horse_id = ? AND place > 0 ORDER BY race_id DESC LIMIT ?", {horseId, most});
}

int Races::NormalRacesRunBy(int accountId) {
    return m_database
        .Value(
            "SELECT count(*) FROM entries JOIN races ON race_id = id WHERE owner_id = ? AND place > 0 AND NOT special AND guild_id = 0",
            {accountId})
        .toInt();
}

Career Races::CareerSince(int horseId, qint64 since) {
    QSqlQuery row = m_database.Run(
        "SELECT count(*), sum(place = 1), sum(place = 2), sum(place = 3) FROM entries JOIN races ON race_id = id WHERE horse_id = ? AND place > 0 AND start_at >= ?",
        {horseId, since});
    row.next();
    return {row.value(0).toInt(), row.value(1).toInt(), row.value(2).toInt(), row.value(3).toInt()};
}

QList<Races::Standing> Races::Standings(Rivals rivals, qint64 since) {
    const QString rival = rivals == Rivals::Horses ? "horse_id" : "owner_id";
    QSqlQuery row = m_database.Run(
        "SELECT " + rival +
            ", count(*), sum(place = 1) AS first, sum(place = 2) AS second, sum(place = 3) AS third FROM entries JOIN races ON race_id = id WHERE place > 0 AND start_at >= ? GROUP BY 1 ORDER BY first DESC, second DESC, third DESC, 1",
        {since});
    QList<Standing> standings;
    while (row.next())
        standings.append(Standing{row.value(0).toInt(), Career{row.value(1).toInt(), row.value(2).toInt(),
                                                               row.value(3).toInt(), row.value(4).toInt()}});
    return standings;
}

std::optional<BestTime> Races::Best(const Race& race) {
    QSqlQuery row = m_database.Run(
        "SELECT horse_id, race_id, time, set_at FROM best_times WHERE region = ? AND distance = ? AND field = ? AND racing_class = ?",
        {race.region, race.distance, race.field, race.racingClass});
    if (!row.next()) return {};
    return BestTime{row.value(0).toInt(), row.value(1).toInt(), row.value(2).toInt(),
                    row.value(3).toLongLong()};
}

void Races::SaveBest(const Race& race, const BestTime& best) {
    m_database.Run("INSERT OR REPLACE INTO best_times VALUES (?, ?, ?, ?, ?, ?, ?, ?)",
                   {race.region, race.distance, race.field, best.horseId, best.raceId, best.time, best.setAt,
                    race.racingClass});
}

QList<Race> Races::ListWhere(const QString& rest, const QVariantList& values) {
    QSqlQuery row = m_database.Run("SELECT * FROM races " + rest, values);
    QList<Race> races;
    while (row.next()) {
        int column = 0;
        const auto next = [&] { return row.value(column++); };
        Race race;
        race.id = next().toInt();
        race.name = next().toString();
        race.status = RaceStatus(next().toInt());
        race.region = next().toString();
        race.racingClass = next().toInt();
        race.distance = next().toInt();
        race.field = next().toString();
        race.weather = next().toString();
        race.entryFee = next().toDouble();
        race.prize = next().toDouble();
        race.minGate = next().toInt();
        race.maxGate = next().toInt();
        race.jackpot = next().toBool();
        race.authorId = next().toInt();
        race.password = next().toString();
        race.seed = next().toUInt();
        for (qint64* time : {&race.openAt, &race.schedulingAt, &race.waitingAt, &race.startAt, &race.endAt})
            *time = next().toLongLong();
        race.course = next().toString();
        race.isSpecial = next().toBool();
        race.guildId = next().toInt();
        race.factorsOff = next().toInt();
        race.isLegacy = next().toBool();
        race.needsLicense = next().toBool();
        race.recordHorseId = next().toInt();
        race.startType = StartType(next().toInt());
        for (const QString& prize : next().toString().split(',', Qt::SkipEmptyParts))
            race.prizes << prize.toDouble();
        race.creationFee = next().toDouble();
        race.createdAt = next().toLongLong();
        races.append(race);
    }
    return races;
}

QList<Entry> Races::EntriesWhere(const QString& rest, const QVariantList& values) {
    QSqlQuery row = m_database.Run("SELECT * FROM entries " + rest, values);
    QList<Entry> entries;
    while (row.next()) {
        int column = 0;
        const auto next = [&] { return row.value(column++); };
        Entry entry;
        for (int* number : {&entry.raceId, &entry.horseId, &entry.ownerId, &entry.gate, &entry.runType})
            *number = next().toInt();
        for (int& stat : entry.stats) stat = next().toInt();
        entry.enteredAt = next().toLongLong();
        entry.place = next().toInt();
        entry.time = next().toInt();
        entry.prize = next().toDouble();
        entry.experience = next().toInt();
        entry.outfit = next().toString().split(',', Qt::SkipEmptyParts);
        entries.append(entry);
    }
    return entries;
}

}  // namespace server
