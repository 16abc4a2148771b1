/*
 * Moves the latest tournament through its stages by comparing its stored times with m_now, which
 * is read once at construction, so a later moment needs a new steward. Advance and Hurry both lead
 * to BeginNextStage, which saves the new stage and then does its work: bots join when the pool
 * opens, races are drawn when the schedule goes public, and unfinished races are run out at the
 * end. Once a tournament is over, Announce adds its successor, unless it was called off.
 */
#include "server/farm/TournamentSteward.h"

#include "server/Clock.h"
#include "server/race/Weather.h"

namespace server {

namespace {
constexpr int SpecialGates = 12;
constexpr int MostBotContenders = 95;
constexpr int LeastBotContenders = 24;  // for a full race on each day
constexpr qint64 PoolOpenFor = 3 * Hour;
constexpr qint64 SelectionFor = 10 * Minute;
constexpr qint64 PauseBetweenTournaments = 30 * Minute;
}  // namespace

// Stages

void TournamentSteward::Advance() {
    // The latest tournament is read anew on each pass, so one call can catch up through several
    // stages. Announce ends the loop, as its tournament opens ten minutes after m_now. A
    // called-off tournament is never due, and an empty table stays empty until Hurry is called.
    for (auto latest = m_tournaments.Latest(); latest && NextStageAt(*latest) <= m_now;
         latest = m_tournaments.Latest())
        latest->IsOver() ? Announce(UsualNotice) : BeginNextStage(*latest);
}

void TournamentSteward::Hurry(qint64 notice) {
    auto tournament = m_tournaments.Latest();
    if (!tournament || tournament->IsOver()) return Announce(notice);

    const qint64 next = NextStageAt(*tournament);
    // The coming stage and those after it move by the same amount; past times stay. If the pool
    // locks in 60 minutes and the schedule is due in 70, lockAt becomes m_now and publicAt ten
    // minutes later.
    for (qint64* time : {&tournament->openAt, &tournament->lockAt, &tournament->publicAt})
        if (*time >= next) *time -= next - m_now;
    // The race days depend on publicAt, so the end is worked out again after the shift. In
    // SchedulePublic the end is itself the coming stage.
    tournament->endAt = tournament->stage == Tournament::SchedulePublic ? m_now : tournament->LastDayEndsAt();
    BeginNextStage(*tournament);
}

void TournamentSteward::CallOff() {
    auto tournament = m_tournaments.Latest();
    if (!tournament) return;
    // Past lists only stage End, so a finished tournament must keep it. The successor becomes the
    // latest row, and as it has no next stage, Advance announces nothing more.
    if (tournament->stage ==
        Tournament::End) {  // it stays among the past events; its successor is called off
        tournament = Plan(m_now, m_now);
        tournament->id = m_tournaments.Add(*tournament);
    }
    for (const Race& race : RacesOf(*tournament))
        if (race.status < RaceStatus::Live) m_game.calendar.Cancel(race, Canceller::Admin);
    tournament->stage = Tournament::CalledOff;
    m_tournaments.Save(*tournament);
    m_game.pushes.TournamentChanged(tournament->id, tournament->StageName());
}

Tournament TournamentSteward::Plan(qint64 createdAt, qint64 openAt) {
    Tournament tournament{.createdAt = createdAt, .openAt = openAt, .lockAt = openAt + PoolOpenFor};
    tournament.publicAt = tournament.lockAt + SelectionFor;
    // Must come last, as LastDayEndsAt reads publicAt. Opening at 12:00 UTC gives lockAt 15:00,
    // publicAt 15:10, first starts at 15:14 on both days and endAt 16:10 on the second.
    tournament.endAt = tournament.LastDayEndsAt();
    return tournament;
}

qint64 TournamentSteward::NextStageAt(const Tournament& tournament) {
    // Indexed by stage, so the order must follow the enum. For End it is the time to announce a
    // successor.
    const qint64 times[] = {tournament.openAt,
                            tournament.lockAt,
                            tournament.publicAt,
                            tournament.endAt,
                            tournament.endAt + PauseBetweenTournaments,
                            std::numeric_limits<qint64>::max()};
    return times[tournament.stage];
}

void TournamentSteward::Announce(qint64 notice) {
    const Tournament tournament = Plan(m_now, m_now + notice);
    m_game.pushes.TournamentChanged(m_tournaments.Add(tournament), tournament.StageName());
}

void TournamentSteward::BeginNextStage(Tournament tournament) {
    // Callers pass only tournaments that aren't over, so this goes no further than End. The save
    // also stores the times that Hurry moved in its copy.
    tournament.stage = Tournament::Stage(tournament.stage + 1);
    m_tournaments.Save(tournament);
    if (tournament.stage == Tournament::PoolOpen) RegisterBots(tournament);
    if (tournament.stage == Tournament::SchedulePublic) DrawRaces(tournament);
    if (tournament.stage == Tournament::End)
        for (const Race& race : RacesOf(tournament)) Finish(race);
    m_game.pushes.TournamentChanged(tournament.id, tournament.StageName());
}

/// They come from the old farm, so that the calendar keeps the horses that it needs.
void TournamentSteward::RegisterBots(const Tournament& tournament) {
    State& state = m_game.state;
    QList<int> horseIds;
    for (const Contender& old : m_tournaments.OldFarm())
        if (state.accounts.Find(state.horses.Find(old.horseId)->ownerId)->isBot) horseIds << old.horseId;
    QList<Horse> free = state.horses.FreeBots(0);
    while (horseIds.size() < LeastBotContenders && !free.isEmpty())
        horseIds << free.takeAt(m_game.chance.bounded(free.size())).id;

    // OldFarm lists the longest-held horses first, so beyond 95 bots the latest arrivals stay
    // behind. Register also ends the hold of the farm a horse comes from.
    for (const int horseId : horseIds.mid(0, MostBotContenders)) {
        m_tournaments.Register({tournament.id, horseId, tournament.openAt});
        state.horses.Move(horseId, Tournaments::Farm);
    }
}

// Races

void TournamentSteward::DrawRaces(const Tournament& tournament) {
    QList<Contender> drawn = m_tournaments.CurrentFarm();
    std::shuffle(drawn.begin(), drawn.end(), m_game.chance);
    drawn = drawn.mid(0, Tournament::Days * Tournament::MostRacesADay * SpecialGates);

    // Dealing the horses out in turn keeps the fields within one horse of each other: 25 horses
    // make fields of 9, 8 and 8. From 13 horses on, even the smallest field has the 6 that minGate
    // asks for.
    QList<QList<Horse>> fields((drawn.size() + SpecialGates - 1) / SpecialGates);
    for (int i = 0; i < drawn.size(); ++i)
        fields[i % fields.size()] << m_game.state.horses.Find(drawn[i].horseId).value();

    // Rounded up, so three fields run as two and one. Without horses it is 0, but then the loop
    // that divides by it doesn't run.
    const int aDay = int(fields.size() + Tournament::Days - 1) / Tournament::Days;
    for (int i = 0; i < fields.size(); ++i)
        m_game.pushes.StatusChanged(Schedule(tournament, i / aDay, i % aDay, fields[i]), RaceStatus::Open);
}

Race TournamentSteward::Schedule(const Tournament& tournament, int day, int number,
                                 const QList<Horse>& field) {
    static const QStringList titles{"Opening Sprint", "Silver Plate", "Guineas",
                                    "Gold Cup",       "Grand Prix",   "Crown"};
    const bool isTokyo = (day + number) % 2 == 0;
    // Number 7 on day 0 is the Seoul Silver Plate: distance 2000, on dirt, prize 1200, 28 minutes
    // after the day's first start. The jackpot falls on numbers 4 and 10, both a Grand Prix.
    Race race{.name = (isTokyo ? "Tokyo " : "Seoul ") + titles[number % titles.size()],
              .status = RaceStatus::Scheduling,
              .region = isTokyo ? "TOKYO" : "SEOUL",
              .distance = 1200 + 400 * (number % 5),
              .field = number % 3 == 1 ? "DIRT" : "TURF",
              .prize = 500. + 100 * number,
              .minGate = SpecialGates / 2,
              .maxGate = SpecialGates,
              .jackpot = number % 6 == 4,
              .seed = m_game.chance.generate(),
              .isSpecial = true};
    race.course = race.region;
    race.startAt = tournament.DayBeginsAt(day) + number * Tournament::RaceInterval;
    race.openAt = race.startAt - PoolOpenFor;  // with so long a notice it stands beside the calendar
    race.schedulingAt = tournament.publicAt;
    race.waitingAt = race.startAt - 90 * 1000;
    race.endAt = race.GatesOpenAt() + race.distance * 1000 / 15;
    race.weather = WeatherAt(race.startAt);
    race.id = m_game.state.races.Add(race);

    QList<int> horseIds;
    for (const Horse& horse : field) {
        // Appended before the entry is built, so that the list's size gives gates from 1.
        horseIds << horse.id;
        m_game.state.races.AddEntry({.raceId = race.id,
                                     .horseId = horse.id,
                                     .ownerId = horse.ownerId,
                                     .gate = int(horseIds.size()),
                                     .runType = horse.runType,
                                     .stats = horse.stats,
                                     .outfit = horse.outfit,
                                     .enteredAt = tournament.publicAt});
    }
    m_tournaments.AddRace(tournament.id, race.id, day, horseIds);
    return race;
}

QList<Race> TournamentSteward::RacesOf(const Tournament& tournament) {
    QList<Race> races;
    for (int day = 0; day < Tournament::Days; ++day)
        for (const int id : m_tournaments.RacesOf(tournament.id, day))
            races << m_game.state.races.Find(id).value();
    return races;
}

/// No race outlasts its tournament.
void TournamentSteward::Finish(Race race) {
    // The race is read again after each step, because Hurry works on the stored one. The loop ends
    // only if those calls bring it to Result.
    for (; race.status < RaceStatus::Result; race = m_game.state.races.Find(race.id).value())
        m_game.calendar.Hurry(race, m_now);
}

}  // namespace server
