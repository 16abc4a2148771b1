/*
 * Keeps tournaments, their contenders and their races in three tables and works out when race days
 * begin. Which farm a horse is in isn't stored as such: it follows from is_held on its contender
 * row and the stage of that row's tournament, so a whole farm turns old the moment the stage
 * reaches End. The queries compare stages as numbers, so the order of the enum matters here too.
 */
#include "server/farm/Tournaments.h"

#include "server/Clock.h"
#include "server/state/Table.h"

namespace server {

namespace {

const Table<Tournament> TournamentTable{"tournaments", {"id PRIMARY KEY"}};
const Table<Contender> ContenderTable{"contenders",
                                      {"tournament_id REFERENCES tournaments", "horse_id REFERENCES horses",
                                       "PRIMARY KEY (horse_id, tournament_id)"}};

struct TournamentRace {
    int raceId = 0;
    int tournamentId = 0;
    int day = 0;
};
const Table<TournamentRace> RaceTable{
    "tournament_races", {"race_id PRIMARY KEY REFERENCES races", "tournament_id REFERENCES tournaments"}};

}  // namespace

QString Tournament::StageName() const {
    // In the order of the enum. A called-off tournament is shown as ended.
    static constexpr const char* names[] = {"PENDING",         "POOL_OPEN", "SELECTION_HORSE",
                                            "SCHEDULE_PUBLIC", "END",       "END"};
    return names[stage];
}

qint64 Tournament::DayBeginsAt(int day) const {
    const qint64 earliest = publicAt + RaceInterval;
    // If twelve races from the earliest start would reach midnight, the day begins at that
    // midnight instead. With publicAt at 23:30 the earliest start is 23:34, 48 minutes later is
    // 00:22, so racing begins at 00:00. With publicAt at 12:00 the last midnight is long past and
    // 12:04 stands.
    const qint64 lastMidnight = (earliest + MostRacesADay * RaceInterval) / Day * Day;
    return qMax(earliest, lastMidnight) + day * Day;
}

int Tournaments::Add(const Tournament& tournament) {
    return TournamentTable.Insert(m_database, tournament);
}

void Tournaments::Save(const Tournament& tournament) {
    TournamentTable.Update(m_database, tournament);
}

std::optional<Tournament> Tournaments::Find(int id) {
    return TournamentTable.First(m_database, "WHERE id = ?", {id});
}

std::optional<Tournament> Tournaments::Latest() {
    return TournamentTable.First(m_database, "ORDER BY id DESC LIMIT 1");
}

QList<Tournament> Tournaments::Past() {
    return TournamentTable.Select(m_database, "WHERE stage = ? ORDER BY id", {int(Tournament::End)});
}

// Horses

void Tournaments::Register(const Contender& horse) {
    // Has to come before the insert, since it would delete the new row. It also lets a horse
    // register again for an open tournament without breaking the primary key, and leaves it held
    // by one tournament at most.
    Release(horse.horseId);
    ContenderTable.Insert(m_database, horse);
}

void Tournaments::Release(int horseId) {
    m_database.Run(
        "DELETE FROM contenders WHERE horse_id = ? AND tournament_id IN (SELECT id FROM tournaments WHERE stage < ?)",
        {horseId, int(Tournament::End)});
    m_database.Run("UPDATE contenders SET is_held = FALSE WHERE horse_id = ? AND is_held", {horseId});
}

QList<Contender> Tournaments::Of(int tournamentId) {
    return ContendersWhere("tournament_id = ?", {tournamentId});
}

QList<Contender> Tournaments::CurrentFarm() {
    // Names no tournament, because the steward announces a new one only when the latest is over.
    return ContendersWhere("is_held AND stage < ?", {int(Tournament::End)});
}

QList<Contender> Tournaments::OldFarm() {
    return ContendersWhere("is_held AND stage >= ?", {int(Tournament::End)});
}

// Races

void Tournaments::AddRace(int tournamentId, int raceId, int day, const QList<int>& horseIds) {
    RaceTable.Insert(m_database, {raceId, tournamentId, day});
    for (const int horseId : horseIds)
        m_database.Run("UPDATE contenders SET race_id = ? WHERE horse_id = ? AND tournament_id = ?",
                       {raceId, horseId, tournamentId});
}

QList<int> Tournaments::RacesOf(int tournamentId, int day) {
    // Order of id is order of start only while races are added in that order, as DrawRaces does.
    return Ids("SELECT race_id FROM tournament_races WHERE tournament_id = ? AND day = ? ORDER BY race_id",
               {tournamentId, day});
}

QList<int> Tournaments::PastRaces() {
    return Ids("SELECT race_id FROM tournament_races JOIN tournaments ON id = tournament_id WHERE stage = ?",
               {int(Tournament::End)});
}

QList<int> Tournaments::LooseRaces() {
    // Races of a called-off tournament keep their row in tournament_races, so they appear neither
    // here nor in PastRaces.
    return Ids("SELECT id FROM races WHERE is_special AND id NOT IN (SELECT race_id FROM tournament_races)");
}

int Tournaments::DayOf(int raceId) {
    return m_database.Value("SELECT day FROM tournament_races WHERE race_id = ?", {raceId}).toInt();
}

// Reading rows

QList<Contender> Tournaments::ContendersWhere(const QString& condition, const QVariantList& values) {
    // The condition becomes part of the statement, so it must be fixed text, with the values
    // bound. Bots enter with the same entered_at, so rowid settles their order.
    return ContenderTable.Select(m_database,
                                 "JOIN tournaments ON id = tournament_id WHERE " + condition +
                                     " ORDER BY entered_at, contenders.rowid",
                                 values);
}

QList<int> Tournaments::Ids(const QString& statement, const QVariantList& values) {
    QList<int> ids;
    for (QSqlQuery row = m_database.Run(statement, values); row.next();) ids << row.value(0).toInt();
    return ids;
}

}  // namespace server
