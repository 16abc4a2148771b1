#pragma once

#include <QRandomGenerator>

#include "server/race/RaceGates.h"
#include "server/race/RaceResults.h"
#include "server/race/RaceRuns.h"

namespace server {

/// Runs the races by the clock: announces a new one every minute, lets its gates fill, and moves it from
/// status to status until its result stands. There is always a race in each status.
class RaceCalendar {
public:
    /// `chance` decides what races are held and who runs in them.
    RaceCalendar(Accounts& accounts, Horses& horses, Races& races, RaceRuns& runs, Pushes& pushes,
                 const QRandomGenerator& chance);

    std::vector<std::function<void(const Race&)>> onWaiting;  // it is about to start
    std::vector<std::function<void(const Race&)>> onSettled;  // its places and prizes stand
    std::vector<std::function<void(const Race&, Canceller)>> onCancelled;

    std::function<void()> planMore;  // adds races beside the calendar's own, whenever it plans one

    RaceGates& Gates() { return m_gates; }

    /// Does everything that was due since the last call, in its order. The first call fills an empty
    /// calendar.
    void AdvanceTo(qint64 now);

    /// How far it has come. Whoever drops what it wrote also takes it back to where it stood before.
    struct Progress {
        int planned;
        qint64 now, lastStart;
    };
    Progress Reached() const { return {m_planned, m_now, m_lastStart}; }
    void GoBackTo(const Progress& before) {
        m_planned = before.planned;
        m_now = before.now;
        m_lastStart = before.lastStart;
    }

    /// Lets all races come up to their start so many times faster than usual; they are run as ever.
    void SetPace(double pace, qint64 now);

    /// Lets the race's next status begin at once.
    void Hurry(Race race, qint64 now);

    /// Opens a race that a player has made, and plans its run from the moment it closes.
    int Publish(Race race, qint64 closesAt);  // gives its id
    void Cancel(Race race, Canceller canceller);

    /// A race beside the calendar, as a tester wants it.
    struct Wish {
        qint64 startsIn = 80'000;  // until the gates open; below 0 it is running, or over
        QString course = "TOKYO";
        QString weather = "CLEAR";
        int distance = 1200;
        int horses = 12;
        bool jackpot = false;
        bool isSpecial = false;
        std::optional<Horse> horse;  // a player's, to run in it
    };
    int Hold(const Wish& wish, qint64 now);  // gives its id

private:
    qint64 EndOf(const Race& race);
    void Plan(qint64 now);
    Race NewRace(qint64 startAt);
    static void SetStart(Race& race, qint64 startAt);
    void FillGates(const Race& race, qint64 now);
    void FillCreatedRace(const Race& race, qint64 now);
    void BeginDueStatuses(Race race, qint64 now);  // a race that is long over sends its horses home at once
    void BeginNextStatus(Race race);
    qint64 Shorten(qint64 duration) const { return qint64(duration / m_pace); }

    Races& m_races;
    RaceRuns& m_runs;
    Pushes& m_pushes;
    QRandomGenerator m_chance;
    RaceGates m_gates;
    RaceResults m_results;
    double m_pace = 1;
    int m_planned = 0;
    qint64 m_now = 0;
    qint64 m_lastStart = 0;
};

}  // namespace server
