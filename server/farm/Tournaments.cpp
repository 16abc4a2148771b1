#include "server/farm/Tournaments.h"
#include "server/Clock.h"

namespace server {

QString Tournament::StageName() const {
    static constexpr const char* names[] = {"PENDING",         "POOL_OPEN", "SELECTION_HORSE",
                                            "SCHEDULE_PUBLIC", "END",       "END"};
    return names[stage];
}

qint64 Tournament::DayBeginsAt(int day) const {
    const qint64 earliest = publicAt + RaceInterval;
    const qint64 lastMidnight = (earliest + MostRacesADay * RaceInterval) / Day * Day;
    return qMax(earliest, lastMidnight) + day * Day;
}

Tournaments::Tournaments(Database& database) : m_database(database) {
    database.Run(
        "CREATE TABLE IF NOT EXISTS tournaments (id INTEGER PRIMARY KEY, stage INTEGER, created_at INTEGER, open_at INTEGER, lock_at INTEGER, public_at INTEGER, end_at INTEGER)");
    database.Run(
        "CREATE TABLE IF NOT EXISTS contenders (tournament_id INTEGER REFERENCES tournaments, horse_id INTEGER REFERENCES horses, entered_at INTEGER, race_id INTEGER, held INTEGER, PRIMARY KEY (horse_id, tournament_id))");
    database.Run(
        "CREATE TABLE IF NOT EXISTS tournament_races (race_id INTEGER PRIMARY KEY REFERENCES races, tournament_id INTEGER REFERENCES tournaments, day INTEGER)");
}

int Tournaments::Add(const Tournament& tournament) {
    return m_database.Insert("INSERT INTO tournaments VALUES (NULL, ?, ?, ?, ?, ?, ?)",
                             {int(tournament.stage), tournament.createdAt, tournament.openAt,
                              tournament.lockAt, tournament.publicAt, tournament.endAt});
}

void Tournaments::Save(const Tournament& tournament) {
    m_database.Run(
        "UPDATE tournaments SET stage = ?, open_at = ?, lock_at = ?, public_at = ?, end_at = ? WHERE id = ?",
        {int(tournament.stage), tournament.openAt, tournament.lockAt, tournament.publicAt, tournament.endAt,
         tournament.id});
}

std::optional<Tournament> Tournaments::Find(int id) {
    const QList<Tournament> found = ListWhere("WHERE id = ?", {id});
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

std::optional<Tournament> Tournaments::Latest() {
    const QList<Tournament> found = ListWhere("ORDER BY id DESC LIMIT 1");
    return found.isEmpty() ? std::nullopt : std::optional(found.first());
}

QList<Tournament> Tournaments::Past() {
    return ListWhere("WHERE stage = ? ORDER BY id", {int(Tournament::End)});
}

// Horses

void Tournaments::Register(const Contender& horse) {
    Release(horse.horseId);
    m_database.Run("INSERT INTO contenders VALUES (?, ?, ?, 0, TRUE)",
                   {horse.tournamentId, horse.horseId, horse.enteredAt});
}

void Tournaments::Release(int horseId) {
    m_database.Run(
        "DELETE FROM contenders WHERE horse_id = ? AND tournament_id IN (SELECT id FROM tournaments WHERE stage < ?)",
        {horseId, int(Tournament::End)});
    m_database.Run("UPDATE contenders SET held = FALSE WHERE horse_id = ? AND held", {horseId});
}

QList<Contender> Tournaments::Of(int tournamentId) {
    return ContendersWhere("tournament_id = ?", {tournamentId});
}

QList<Contender> Tournaments::CurrentFarm() {
    return ContendersWhere("held AND stage < ?", {int(Tournament::End)});
}

QList<Contender> Tournaments::OldFarm() {
    return ContendersWhere("held AND stage >= ?", {int(Tournament::End)});
}

// Races

void Tournaments::AddRace(int tournamentId, int raceId, int day, const QList<int>& horseIds) {
    m_database.Run("INSERT INTO tournament_races VALUES (?, ?, ?)", {raceId, tournamentId, day});
    for (const int horseId : horseIds)
        m_database.Run("UPDATE contenders SET race_id = ? WHERE horse_id = ? AND tournament_id = ?",
                       {raceId, horseId, tournamentId});
}

QList<int> Tournaments::RacesOf(int tournamentId, int day) {
    return Ids("SELECT race_id FROM tournament_races WHERE tournament_id = ? AND day = ? ORDER BY race_id",
               {tournamentId, day});
}

QList<int> Tournaments::PastRaces() {
    return Ids("SELECT race_id FROM tournament_races JOIN tournaments ON id = tournament_id WHERE stage = ?",
               {int(Tournament::End)});
}

QList<int> Tournaments::LooseRaces() {
    return Ids("SELECT id FROM races WHERE special AND id NOT IN (SELECT race_id FROM tournament_races)");
}

int Tournaments::DayOf(int raceId) {
    return m_database.Value("SELECT day FROM tournament_races WHERE race_id = ?", {raceId}).toInt();
}

// Reading rows

QList<Tournament> Tournaments::ListWhere(const QString& rest, const QVariantList& values) {
    QList<Tournament> tournaments;
    for (QSqlQuery row = m_database.Run("SELECT * FROM tournaments " + rest, values); row.next();) {
        const auto time = [&](int column) { return row.value(column).toLongLong(); };
        tournaments.append({row.value(0).toInt(), Tournament::Stage(row.value(1).toInt()), time(2), time(3),
                            time(4), time(5), time(6)});
    }
    return tournaments;
}

QList<Contender> Tournaments::ContendersWhere(const QString& condition, const QVariantList& values) {
    QSqlQuery row = m_database.Run(
        "SELECT tournament_id, horse_id, entered_at, race_id FROM contenders JOIN tournaments ON id = tournament_id WHERE " +
            condition + " ORDER BY entered_at, contenders.rowid",
        values);
    QList<Contender> horses;
    while (row.next())
        horses.append(
            {row.value(0).toInt(), row.value(1).toInt(), row.value(2).toLongLong(), row.value(3).toInt()});
    return horses;
}

QList<int> Tournaments::Ids(const QString& statement, const QVariantList& values) {
    QList<int> ids;
    for (QSqlQuery row = m_database.Run(statement, values); row.next();) ids << row.value(0).toInt();
    return ids;
}

}  // namespace server
