#pragma once

#include <optional>

#include "server/Clock.h"
#include "server/state/Database.h"

namespace server {

struct Tournament {
    enum Stage { Pending, PoolOpen, SelectionHorse, SchedulePublic, End, CalledOff };
    static constexpr int Days = 2;
    static constexpr int MostRacesADay = 12;
    static constexpr qint64 RaceInterval = 4 * Minute;

    int id = 0;
    Stage stage = Pending;
    qint64 createdAt = 0;
    qint64 openAt = 0, lockAt = 0, publicAt = 0, endAt = 0;  // when each stage begins

    bool IsOver() const { return stage >= End; }
    QString StageName() const;
    /// The first start of a race day, from 0. A day's races fit into one day of the UTC calendar.
    qint64 DayBeginsAt(int day) const;
    qint64 LastDayEndsAt() const { return DayBeginsAt(Days - 1) + (MostRacesADay + 2) * RaceInterval; }
};

/// A horse that was registered for a tournament.
struct Contender {
    int tournamentId = 0;
    int horseId = 0;
    qint64 enteredAt = 0;
    int raceId = 0;      // 0 unless it was selected
    bool isHeld = true;  // by the tournament's farm
};

/// The tournaments with their horses and races. A horse stays in its tournament's farm until it is taken out;
/// the farms of all that are over make up the old farm.
class Tournaments {
public:
    static constexpr char Farm[] = "SPECIAL";  // as a Horse names it

    explicit Tournaments(Database& database) : m_database(database) {}

    int Add(const Tournament& tournament);
    void Save(const Tournament& tournament);
    std::optional<Tournament> Find(int id);
    std::optional<Tournament> Latest();
    QList<Tournament> Past();  // oldest first

    void Register(const Contender& horse);
    void Release(int horseId);  // only a tournament that is over remembers it
    QList<Contender> Of(int tournamentId);
    QList<Contender> CurrentFarm();
    QList<Contender> OldFarm();  // who has been there longest comes first

    void AddRace(int tournamentId, int raceId, int day, const QList<int>& horseIds);
    QList<int> RacesOf(int tournamentId, int day);  // as they are run
    QList<int> PastRaces();
    QList<int> LooseRaces();  // special races that belong to no tournament
    int DayOf(int raceId);

private:
    QList<Contender> ContendersWhere(const QString& condition, const QVariantList& values);
    QList<int> Ids(const QString& statement, const QVariantList& values = {});

    Database& m_database;
};

}  // namespace server
