/*
 * Moves the race world forward in small steps of time. In a step AdvanceTo plans the races that
 * come due, lets bots into open gates and begins the statuses whose time has come, so a long gap
 * plays out in the same order as live time. BeginNextStatus is where a race changes status,
 * whether by the clock, by Hurry or by Hold; Cancel is its other way out. Races are passed by
 * value and saved after a change, so a copy taken earlier is stale.
 */
#include "server/race/RaceCalendar.h"

#include <cmath>

#include "server/Clock.h"
#include "server/http/Answer.h"
#include "server/race/LiveRaces.h"
#include "server/race/Weather.h"

namespace server {

namespace {

constexpr qint64 Interval = Minute;  // between two starts
constexpr qint64 OpenFor = 5 * Minute;
constexpr qint64 SchedulingFor = 70 * Second;
constexpr qint64 WaitingFor = 90 * Second;   // longer than the intro that the game shows before the start
constexpr qint64 BotInterval = 20 * Second;  // between two bots that join a player's race
// A horse that stood in a far race would be missing from the next ones.
constexpr qint64 BotsComeBefore = 10 * Minute;
// A race opens 300 + 70 + 90 = 460 seconds before its start at normal pace.
constexpr qint64 Ahead = OpenFor + SchedulingFor + WaitingFor;
constexpr qint64 History = 20 * Minute;  // how far back an empty calendar begins

struct Course {
    const char *region, *city, *scenery;
};
// "SEOUL" is the scenery of two courses, and Hold takes the first match, so a wish for it is held
// in Seoul and not in Jeju.
constexpr Course Courses[] = {{"TOKYO", "Tokyo", "TOKYO"},        {"SEOUL", "Busan", "LIGHT CITY"},
                              {"TOKYO", "Nagoya", "GALAXY ROAD"}, {"SEOUL", "Seoul", "SEOUL"},
                              {"TOKYO", "Hakata", "TOKYO CITY"},  {"SEOUL", "Jeju", "SEOUL"}};

template <class T, std::size_t N>
const T& Pick(QRandomGenerator& chance, const T (&choices)[N]) {
    // Entries have equal odds, so repeating one raises its share: TURF stands twice in the list of
    // fields and comes up two times in three.
    return choices[chance.bounded(int(N))];
}

}  // namespace

// The gates keep a reference to m_chance, the calendar's own copy, so both draw from one sequence.
// For that m_chance must be declared before m_gates.
RaceCalendar::RaceCalendar(Accounts& accounts, Horses& horses, Races& races, RaceRuns& runs, Pushes& pushes,
                           const QRandomGenerator& chance)
    : m_races(races),
      m_runs(runs),
      m_pushes(pushes),
      m_chance(chance),
      m_gates(accounts, horses, races, pushes, m_chance),
      m_results(accounts, horses, races, pushes) {}

void RaceCalendar::AdvanceTo(qint64 now) {
    if (m_now == 0) {
        // The first call resumes from the last known start, so races already stored are not
        // planned again.
        m_lastStart = qMin(m_races.LastStart(), now + Ahead);  // a race made to order may lie far ahead
        m_now = m_lastStart - Ahead;
    }
    // Of a longer time without a server only the end is made up for.
    m_now = qMax(m_now, now - History);
    // Keeps Plan from adding races for a stretch of time that was skipped.
    m_lastStart = qMax(m_lastStart, m_now);

    // Coarser steps catch up faster: 90 seconds behind take 18 steps. What is left over, being
    // shorter than a step, waits for the next call.
    const qint64 step = now - m_now > Minute ? 5 * Second : Second;
    while (m_now + step <= now) {
        const QString weather = WeatherAt(m_now);
        m_now += step;
        if (WeatherAt(m_now) != weather) m_pushes.WeatherChanged(WeatherAt(m_now));
        // Planning comes first, so that a new race is among the unfinished ones in this same step.
        Plan(m_now);
        for (const Race& race : m_races.Unfinished()) {
            // One that was to close while no server ran gets its bots now.
            const bool mayFill = race.NextStatusAt() > m_now || race.startType != StartType::WhenFull;
            if (race.status == RaceStatus::Open && race.createdAt && mayFill) FillCreatedRace(race, m_now);
            if (race.status == RaceStatus::Open && !race.createdAt) FillGates(race, m_now);
            BeginDueStatuses(race, m_now);
        }
    }
}

void RaceCalendar::SetPace(double pace, qint64 now) {
    const auto nearer = [&](qint64 time) {
        // Scales what remains by the old pace over the new: going from 1 to 4, a start 80 seconds
        // away comes in 20. Times already past stay.
        return time > now ? now + qint64((time - now) * m_pace / pace) : time;
    };
    for (Race race : m_races.Unfinished()) {
        if (race.status == RaceStatus::Live) continue;
        // The end moves as far as the start does, so the run keeps its length. This must happen
        // before startAt itself is changed below.
        race.endAt -= race.startAt - nearer(race.startAt);
        for (qint64* time : {&race.openAt, &race.schedulingAt, &race.waitingAt, &race.startAt})
            *time = nearer(*time);
        m_races.Save(race);
    }
    // Scaled like the races, or the next one would be planned too far from the last. `nearer`
    // reads the old m_pace, so the new one is set after this.
    m_lastStart = nearer(m_lastStart);
    m_pace = pace;
}

void RaceCalendar::Hurry(Race race, qint64 now) {
    // All times still ahead move by the same amount: if closing is 40 seconds away, a start in 200
    // seconds comes in 160.
    const qint64 early = race.NextStatusAt() - now;
    for (qint64* time : {&race.schedulingAt, &race.waitingAt, &race.startAt, &race.endAt})
        if (*time > now) *time -= early;
    m_races.Save(race);
    BeginNextStatus(race);
}

int RaceCalendar::Publish(Race race, qint64 closesAt) {
    race.schedulingAt = closesAt;
    race.waitingAt = race.schedulingAt + Shorten(SchedulingFor);
    SetStart(race, race.waitingAt + Shorten(WaitingFor));
    race.weather = WeatherAt(race.openAt);
    race.seed = m_chance.generate();
    return m_races.Add(race);
}

void RaceCalendar::Cancel(Race race, Canceller canceller) {
    const RaceStatus before = std::exchange(race.status, RaceStatus::Cancel);
    m_gates.Clear(race, canceller);
    m_races.Save(race);
    // Listeners are called once the money is back and the race is saved, so they find the final
    // state.
    for (const auto& listener : onCancelled) listener(race, canceller);
    m_pushes.StatusChanged(race, before, canceller);
}

int RaceCalendar::Hold(const Wish& wish, qint64 now) {
    const Course* course = std::ranges::find(Courses, wish.course, &Course::scenery);
    if (course == std::end(Courses)) throw Refusal{400, "There is no such course."};
    // A calendar race serves as the model, so a wish also uses up a turn in NewRace. The start
    // lies GateDelay earlier because startsIn counts to the opening of the gates.
    Race race = NewRace(now + wish.startsIn - Race::GateDelay);
    // Keeps the title, which is the word after the last space, and puts the wished course's city
    // before it.
    race.name = course->city + (' ' + race.name.section(' ', -1));
    race.region = course->region;
    race.course = course->scenery;
    race.racingClass = race.factorsOff = 0;
    race.entryFee = 0;
    race.prize = 100;
    race.weather = wish.weather;
    race.distance = wish.distance;
    race.jackpot = wish.jackpot;
    race.isSpecial = wish.isSpecial;
    race.id = m_races.Add(race);
    // The player's horse goes in before the bots, while there are gates to be had, and before the
    // status changes, since Enter refuses a race that isn't Open.
    if (wish.horse) m_gates.Enter(race, *wish.horse, 1 + m_chance.bounded(race.maxGate), {}, now);
    m_gates.Fill(race, wish.horses, now);

    // Skipping the step out of Open also skips its check for minGate, so a wish for three horses
    // isn't cancelled.
    race.status = RaceStatus::Scheduling;
    race.schedulingAt = qMin(race.schedulingAt, now);
    // With this time reached, the race goes on to Waiting at once, and further if its start is
    // already past.
    race.waitingAt = qMin(race.waitingAt, now);
    BeginDueStatuses(race, now);
    return race.id;
}

qint64 RaceCalendar::EndOf(const Race& race) {
    // The result comes when the last frame is due: for frame 39, 78 seconds after the gates open.
    return race.GatesOpenAt() + LiveRaces::LastFrame(*m_runs.Of(race)) * LiveRaces::FrameLength;
}

void RaceCalendar::Plan(qint64 now) {
    // Keeps starts planned one opening period ahead. At pace 2 that is a start every 30 seconds,
    // up to 230 seconds from now.
    while (m_lastStart + Shorten(Interval) <= now + Shorten(Ahead)) {
        m_lastStart += Shorten(Interval);
        m_races.Add(NewRace(m_lastStart));
        if (planMore) planMore();
    }
}

Race RaceCalendar::NewRace(qint64 startAt) {
    static constexpr const char* titles[] = {"Cup",  "Stakes",  "Derby",   "Trophy",
                                             "Mile", "Classic", "Handicap"};
    static constexpr int distances[] = {1200, 1800, 1400, 2600, 1600, 2400, 2000};
    static constexpr const char* fields[] = {"TURF", "TURF", "DIRT"};
    static constexpr double fees[] = {0, 0, 10, 25};
    static constexpr int classes[] = {0, 1, 5, 0, 2, 6,
                                      0, 3, 7, 0, 4};  // spread, or a class runs out of horses

    // What a tester must be able to find comes by turns, not by chance.
    const int turn = m_planned++;
    // The tables for course, distance and class have 6, 7 and 11 entries, so the turns mix them
    // differently each round. Turn 5 gives Jeju, 2400, class 6 and the name with three spaces.
    Race race;
    const Course& course = Courses[turn % std::size(Courses)];
    const QString gap = turn % 17 == 5 ? "   " : " ";  // three spaces hide a race from the game's lists
    race.name = course.city + gap + Pick(m_chance, titles);
    race.course = course.scenery;
    race.region = course.region;
    race.racingClass = classes[turn % std::size(classes)];
    race.distance = distances[turn % std::size(distances)];
    race.field = Pick(m_chance, fields);
    race.weather = WeatherAt(startAt);
    race.entryFee = Pick(m_chance, fees);
    // One fee for each of the 12 gates: a fee of 10 makes a prize of 120. BeginNextStatus fills
    // such a race so that the sum is really paid in.
    race.prize = race.entryFee > 0 ? race.entryFee * 12 : Pick(m_chance, {0., 50., 100.});
    race.minGate = 6;
    race.maxGate = 12;
    race.jackpot = turn % 8 == 2;
    if (turn % 9 == 4) race.SwitchOff(Factor::Weather);
    race.seed = m_chance.generate();
    SetStart(race, startAt);
    race.waitingAt = startAt - Shorten(WaitingFor);
    race.schedulingAt = race.waitingAt - Shorten(SchedulingFor);
    race.openAt = race.schedulingAt - Shorten(OpenFor);
    return race;
}

void RaceCalendar::SetStart(Race& race, qint64 startAt) {
    race.startAt = startAt;
    // An estimate at 15 metres a second: 1200 metres take 80 seconds. EndOf replaces it when the
    // race begins Waiting.
    race.endAt = race.GatesOpenAt() +
                 race.distance * Second / 15;  // known exactly once the horses stand in their gates
}

void RaceCalendar::FillCreatedRace(const Race& race, qint64 now) {
    const bool waits = race.startType == StartType::WhenFull;
    const qint64 from = waits ? race.openAt : qMax(race.openAt, race.schedulingAt - BotsComeBefore);
    // Spreads the bots over the time until closing: 130 seconds and 12 gates give one every 10
    // seconds. The lower bound of 1 keeps the division below from dividing by zero.
    const qint64 interval =
        waits ? BotInterval
              : std::clamp((race.schedulingAt - from) / (race.maxGate + 1), qint64(1), BotInterval);

    // The last gate waits a while for the creator.
    const qint64 keptUntil = waits ? race.openAt + BotsComeBefore : race.schedulingAt - interval;
    const QList<Entry> entries = m_races.Entries(race.id);
    const bool hasCreator = std::ranges::find(entries, race.authorId, &Entry::ownerId) != entries.end();
    const int most = hasCreator || now >= keptUntil ? race.maxGate : race.maxGate - 1;
    // Fill takes a total, not a number to add, so players' entries count towards it. Before `from`
    // the total isn't positive and nothing happens.
    m_gates.Fill(race, int(qMin<qint64>(most, (now - from) / interval)), now);

    // These entries were read before the Fill above, so a race that it has just filled is hurried
    // in the next step.
    if (waits && entries.size() == race.maxGate) Hurry(race, now);
}

void RaceCalendar::FillGates(const Race& race, qint64 now) {
    // Some gates stay free for the players.
    const int most = race.maxGate - 2 - int(race.seed % 3);
    const qint64 from = qMax(race.openAt, race.schedulingAt - Shorten(OpenFor));
    const int early = from > race.openAt ? 2 + int(race.seed % 4) : 0;
    const double passed = double(now - from) / double(race.schedulingAt - from);
    // The factor 1.2 has the bots in after five sixths of the time. With seed 7 they are to take 9
    // gates, and halfway 9 * 0.6 = 5.4 makes 5. A race that opened earlier than the usual time
    // begins with 2 to 5.
    m_gates.Fill(race, qMax(early, int(std::lround(most * qMin(1., passed * 1.2)))), now);
}

void RaceCalendar::BeginDueStatuses(Race race, qint64 now) {
    while (race.status < RaceStatus::Result && race.NextStatusAt() <= now) {
        BeginNextStatus(race);
        // BeginNextStatus changes its own copy, so the saved race is read again. An overdue race
        // passes through its statuses one by one here.
        race = m_races.Find(race.id).value();
    }
}

void RaceCalendar::BeginNextStatus(Race race) {
    const RaceStatus before = race.status;
    if (before == RaceStatus::Open && m_races.Entries(race.id).size() < race.minGate)
        return Cancel(race, Canceller::System);
    // Relies on RaceStatus listing the statuses in the order a race goes through them.
    race.status = RaceStatus(int(before) + 1);
    // The gates that no player took are given away now and then, and always where the fees of all make the
    // prize.
    const bool runsFull = race.seed % 3 == 0 || (race.entryFee > 0 && !race.createdAt);
    if (race.status == RaceStatus::Scheduling && runsFull) m_gates.Fill(race, race.maxGate, m_now);
    // After the last bots are in, so that they are lined up too.
    if (race.status == RaceStatus::Scheduling) m_races.LineUp(race.id);
    // The field is settled by now, so the run can tell the real end.
    if (race.status == RaceStatus::Waiting || race.status == RaceStatus::Live) race.endAt = EndOf(race);
    if (race.status == RaceStatus::Result) m_results.Settle(race, *m_runs.Of(race));
    // Saved before the listeners and the push, so that whoever looks the race up then finds its
    // new status.
    m_races.Save(race);
    if (race.status == RaceStatus::Waiting)
        for (const auto& listener : onWaiting) listener(race);
    if (race.status == RaceStatus::Result)
        for (const auto& listener : onSettled) listener(race);
    m_pushes.StatusChanged(race, before);
}

}  // namespace server
