#pragma once

#include <QStringList>
#include <array>
#include <numeric>

#include "server/state/Database.h"

namespace server {

struct Career {
    int races = 0;
    int first = 0, second = 0, third = 0;

    int Wins() const { return first + second + third; }  // the places that count as won
    Career& operator+=(const Career& other);
};

struct Horse {
    // The order in which a horse's stats are kept and shown.
    enum Stat { Speed, Stamina, Iq, Spirit, Muscle, Agility };
    static constexpr std::array StatNames{"SPEED", "STAMINA", "IQ", "SPIRIT", "MUSCLE", "AGILITY"};
    using Stats = std::array<int, StatNames.size()>;

    int id = 0;
    int ownerId = 0;
    QString name;
    QString gender;       // MALE or FEMALE
    QString region;       // TOKYO or SEOUL
    int racingClass = 7;  // 1 is the best
    int level = 1;
    int experience = 0;
    int points = 0;
    int bloodline = 1;
    int characteristic = 1;
    int runType = 1;
    int pattern = 1;
    QString hair;        // WHITE or BLACK; empty: as its bloodline has it
    QStringList outfit;  // model names of what it wears, such as STORM_GUARD_HEAD
    Stats stats{};
    bool isActive = true;
    qint64 restedAt = 0;  // until then it regains energy
    QString farm;         // the one that holds it, such as LENDING; empty while it is in its owner's wallet
    int renterId = 0;

    int KeeperId() const { return renterId ? renterId : ownerId; }  // for whom it runs
    bool CanBeEnteredBy(int accountId) const {
        return KeeperId() == accountId && (renterId || farm.isEmpty());
    }
};

/// What its keeper has made of a horse. One that nobody has trained has nothing of it.
struct Training {
    static constexpr int MostLevels = 30;
    static constexpr int PointsForLevel = 3;
    static constexpr int MostInStat = 100;

    int unspent = 0;
    Horse::Stats spent{};   // they are part of the horse's stats
    QStringList abilities;  // such as "TURF 2"; none: as it was born
    bool hasVipPass = false;

    int AllSpent() const { return std::accumulate(spent.begin(), spent.end(), 0); }
    static int ExperienceToLeave(int level) { return level * 100; }
};

/// The ranks of a stat, each from its value on.
struct Rank {
    int from;
    const char* name;
};
inline constexpr Rank Ranks[]{{0, "D"}, {45, "C"}, {60, "B"}, {75, "A"}, {90, "S"}};
QString RankOf(int stat);

/// Every horse with its stats and what it has run so far.
class Horses {
public:
    explicit Horses(Database& database);

    int Add(const Horse& horse);
    void Save(const Horse& horse);  // what changes by racing
    /// Refuses while the horse is in a race, or two players would run it. It may always come back to the farm
    /// that has lent it.
    void Move(int id, const QString& farm, int renterId = 0);
    std::optional<Horse> Find(int id);
    QList<Horse> OwnedBy(int accountId);
    QList<Horse> OwnedOrRentedBy(int accountId);

    Training TrainingOf(int horseId);
    void Train(const Horse& horse, const Training& training);  // saves its level and its stats with it
    void Rename(int horseId, const QString& name);
    bool IsNameTaken(const QString& name);  // in any letter case

    /// Horses of the server's own players that run in none of the races that are still to come.
    QList<Horse> FreeBots(int racingClass);  // class 0: any

private:
    Database& m_database;
};

}  // namespace server
