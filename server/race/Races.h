#pragma once

#include "server/profile/Horses.h"

namespace server {

enum class RaceStatus { Open, Scheduling, Waiting, Live, Result, Closed, Cancel };

// How the game calls these.
QString NameOf(RaceStatus status);
QString NameOfClass(int racingClass);
QString NameOfGate(int gate);

/// What may count in a race besides the horses' stats.
enum class Factor { Field, Distance, Weather, Characteristic, Attribute, Doping, Armor, Skin };

/// When a race stops taking horses.
enum class StartType { At, AfterOpen, WhenFull };

/// Who calls a race off.
enum class Canceller { System, Admin, Creator };

struct Race {
    static constexpr qint64 GateDelay = 3000;  // from the announced start until the gates open

    int id = 0;
    QString name;
    RaceStatus status = RaceStatus::Open;
    QString region;
    int racingClass = 0;  // 0: free style
    int distance = 0;
    QString field;  // DIRT or TURF
    QString weather;
    double entryFee = 0;
    double prize = 0;
    int minGate = 0, maxGate = 0;
    bool jackpot = false;
    int authorId = 0;
    QString password;
    quint32 seed = 0;  // with the entries it decides the whole race
    QString course;    // its scenery, such as GALAXY ROAD
    bool isSpecial = false;
    int guildId = 0;     // of the guild that holds it
    int factorsOff = 0;  // a bit for each Factor

    bool isLegacy = false;  // of the time of the old currencies
    bool needsLicense = false;
    int recordHorseId = 0;  // it has beaten the best time in this race

    // Of a race that a player has made.
    StartType startType = StartType::At;
    QList<double> prizes;  // by place; none where the prize is shared as usual
    double creationFee = 0;
    qint64 createdAt = 0;

    // When each status begins.
    qint64 openAt = 0, schedulingAt = 0, waitingAt = 0, startAt = 0, endAt = 0;

    double Payout() const { return createdAt && entryFee == 0 ? prize : 0; }  // what its creator has put up
    qint64 NextStatusAt() const;
    qint64 GatesOpenAt() const { return startAt + GateDelay; }
    bool IsOff(Factor factor) const { return factorsOff >> int(factor) & 1; }
    void SwitchOff(Factor factor) { factorsOff |= 1 << int(factor); }
};

struct Entry {
    static constexpr int SentHome = -1;  // the place of all in a cancelled race

    int raceId = 0;
    int horseId = 0;
    int ownerId = 0;
    int gate = 0;
    int runType = 0;
    Horse::Stats stats{};  // as they were when the race took no more horses
    QStringList outfit;    // and what it wore
    qint64 enteredAt = 0;
    int place = 0;  // 0 until the race is over; then from 1
    int time = 0;   // in milliseconds
    double prize = 0;
    int experience = 0;
};

struct BestTime {
    int horseId = 0;
    int raceId = 0;
    int time = 0;
    qint64 setAt = 0;
};

/// The races with the horses in their gates, and the best time run over each course and distance.
class Races {
public:
    struct Filter {
        QList<RaceStatus> statuses;     // empty: all
        std::optional<QList<int>> ids;  // only these
        QString region, name;
        std::optional<int> racingClass;
        std::optional<bool> isPrivate;
        bool onlyFree = false;
        bool withoutSpecial = false;
        bool onlyPlayerMade = false;
        int ownerId = 0;  // one of this player's horses runs
        int authorId = 0;
        int guildId = 0;
        bool newestFirst = false;
        bool finishedLast = false;  // and the newest of them first
        int ownersFirst = 0;        // races with a horse of this player come before the others
        int limit = 10, page = 1;
    };
    struct Page {
        QList<Race> races;
        int total = 0;
    };

    explicit Races(Database& database);

    int Add(const Race& race);
    void Save(const Race& race);  // status and times
    void MarkRecord(int raceId, int horseId);
    int CreatedOnDayOf(const Race& race);  // in its region, by its guild or else its author
    std::optional<Race> Find(int id);
    Page List(const Filter& filter);
    QList<Race> Unfinished();
    QList<Race> SpecialRacesOfDay(qint64 time);  // as they are run
    qint64 LastStart();                          // of all races known so far; 0 without any

    void AddEntry(const Entry& entry);
    void SaveEntry(const Entry& entry);  // the result
    void RemoveEntry(int raceId, int horseId);
    void LineUp(int raceId);                        // its horses run as they are now
    bool IsEntered(int horseId);                    // in a race that is still to be run
    bool IsLinedUp(int horseId);                    // in one that takes no more horses, up to its result
    bool IsAtCourse(int horseId);                   // in one that is about to start, or running
    QList<Entry> Entries(int raceId);               // by gate
    QList<Entry> Past(int horseId, int most = -1);  // newest first; -1: all
    int NormalRacesRunBy(int accountId);            // neither special nor a guild's

    /// A player has run what horses have run for them, borrowed ones too.
    enum class Rivals { Horses, Owners };
    static constexpr qint64 AnyTime = std::numeric_limits<qint64>::max();
    Career CareerOf(Rivals rivals, int id, qint64 before = AnyTime);  // in the races that started earlier

    /// What horses or players have run since a time, the most successful first.
    struct Standing {
        int id = 0;
        Career career;
    };
    QList<Standing> Standings(Rivals rivals, qint64 since);

    std::optional<BestTime> Best(const Race& race);
    void SaveBest(const Race& race, const BestTime& best);

private:
    Database& m_database;
};

}  // namespace server
