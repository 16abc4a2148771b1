/*
 * Gives a new database a past and keeps races open in it. Add works inside one transaction: when
 * no race has a start yet, it adds finished races, then course records, then more bot horses. The
 * finished races go first because AddRecords leaves alone the records they set. KeepOpen runs each
 * time, and again whenever the calendar calls planMore.
 */
#include "server/hub/SampleRaces.h"

#include "server/Clock.h"
#include "server/messaging/MailEndpoints.h"
#include "server/race/Weather.h"
#include "server/state/SampleData.h"

namespace server {

namespace {

constexpr int Classes = 8;  // with free style
constexpr char Password[] = "horse123";

template <class T, std::size_t N>
const T& ByTurn(int turn, const T (&choices)[N]) {
    return choices[std::size_t(turn) % N];
}

}  // namespace

void SampleRaces::Add() {
    Database::Transaction whole(m_game.state.database);
    if (m_game.state.races.LastStart() == 0) {
        for (int turn = 0; turn < Finished; ++turn) AddFinishedRace(turn);
        AddRecords();
        AddBotHorses();
    }
    KeepOpen();
    whole.Keep();
    // Captures the game and not this object, which may be gone by the time the calendar calls;
    // each call builds a new SampleRaces.
    m_game.calendar.planMore = [&game = m_game] { SampleRaces(game).KeepOpen(); };
}

/// One starts every 20 minutes. As one comes near, another opens.
void SampleRaces::KeepOpen() {
    constexpr qint64 interval = 20 * Minute;
    // One interval early, so that the first race added to an empty list starts exactly 4 hours
    // from now.
    qint64 lastStart = m_now + 4 * Hour - interval;
    int open = 0;
    for (const Race& race : m_game.state.races.Unfinished()) {
        // Races with a creation time, special ones and those to be scheduled within the hour don't
        // count as open, so others take their place.
        if (race.createdAt || race.isSpecial || race.schedulingAt <= m_now + Hour) continue;
        lastStart = qMax(lastStart, race.startAt);
        ++open;
    }
    for (; open < LongOpen; ++open) AddOpenRace(lastStart += interval);
}

/// The open races keep their horses for hours, and the calendar needs its own.
void SampleRaces::AddBotHorses() {
    for (Horse horse : m_game.state.horses.FreeBots(0)) {
        horse.name += " II";
        horse.gender = horse.gender == "MALE" ? "FEMALE" : "MALE";
        horse.outfit.clear();
        horse.experience = horse.points = 0;
        // Moves each stat one place forward and the first to the end, so a twin has the same total
        // but other strengths.
        std::ranges::rotate(horse.stats, horse.stats.begin() + 1);
        m_game.state.horses.Add(horse);
    }
}

Race SampleRaces::NewRace(int turn, qint64 openAt, qint64 startAt) {
    const bool isTokyo = turn % 5 < 3;
    Race race;
    race.name = QString("%1 %2").arg(
        isTokyo ? ByTurn(turn, {"Sakura", "Fuji", "Sumida", "Ginza", "Lantern", "Asakusa", "Maple"})
                : ByTurn(turn, {"Han River", "Namsan", "Gangnam", "Hanbok", "Moonlight", "Halla", "Ginkgo"}),
        ByTurn(turn / 2, {"Cup", "Stakes", "Derby", "Trophy", "Classic", "Challenge"}));
    race.region = race.course = isTokyo ? "TOKYO" : "SEOUL";
    // Turn 3 gives free style, turn 4 class 4 and turn 8 free style again.
    race.racingClass = turn % 3 == 0 ? 0 : turn % Classes;
    // 5 and 12 share no divisor, so twelve turns in a row visit all twelve distances: turn 1 gives
    // 2000, turn 2 gives 3000.
    race.distance = 1000 + 200 * (turn * 5 % 12);
    race.field = turn % 4 == 1 ? "DIRT" : "TURF";
    race.weather = WeatherAt(startAt);
    race.entryFee = ByTurn(turn, {10., 0., 25., 0., 5., 0.});
    // With a fee, the prize equals the fees of a full field of 12: a fee of 10 gives 120.
    race.prize = race.entryFee > 0 ? race.entryFee * 12 : turn % 4 == 1 ? 150 : 0;
    race.minGate = 4;
    race.maxGate = 12;
    race.jackpot = turn % 10 == 8;
    // Turns 2, 6, 10 and so on each switch off the next of the eight factors.
    if (turn % 4 == 2) race.SwitchOff(Factor(turn / 4 % 8));
    race.seed = m_game.chance.generate();
    race.openAt = openAt;
    race.schedulingAt = startAt - 3 * Minute;
    race.waitingAt = startAt - 90 * 1000;
    race.startAt = startAt;
    // Allows one second for each 15 of distance, so 1200 takes 80 seconds.
    race.endAt = race.GatesOpenAt() + race.distance * 1000 / 15;
    return race;
}

/// They lie some hours apart, so that this month's leaderboard is another than that of all time.
void SampleRaces::AddFinishedRace(int turn) {
    State& state = m_game.state;
    // The last turn started an hour ago, and each turn before it 9 hours earlier.
    const qint64 startAt = m_now - Hour - (Finished - 1 - turn) * 9 * Hour;
    Race race = NewRace(turn, startAt - 8 * Minute, startAt);
    race.isLegacy = turn < 10;
    if (turn % 7 == 6) race.authorId = ABot(turn);
    race.id = state.races.Add(race);

    RaceGates& gates = m_game.calendar.Gates();
    // Turn 3 is such a race. The sample account must own at least four horses for the index below.
    if (race.racingClass == 0 && race.entryFee == 0 && race.prize == 0) {  // the player's balances stay
        const QList<Horse> own = state.horses.OwnedBy(state.accounts.FindByEmail(SampleData::Email)->id);
        gates.Enter(race, own[turn % 4], 1 + turn % race.maxGate, {}, race.openAt);
    }
    gates.Fill(race, 8 + turn % 5, race.openAt);
    RaceResults(state.accounts, state.horses, state.races, m_game.pushes).Settle(race, *m_game.runs.Of(race));
    race.status = RaceStatus::Result;
    state.races.Save(race);
    MailEntrants(m_game, race, race.endAt);
}

/// Older than those races. A good winner beats one now and then.
void SampleRaces::AddRecords() {
    for (int racingClass = 0; racingClass < Classes; ++racingClass) {
        const QList<Horse> horses = m_game.state.horses.FreeBots(racingClass);
        for (int distance = 1000; distance <= 3200; distance += 200) {
            for (const auto& [region, field] :
                 {std::pair{"TOKYO", "TURF"}, {"TOKYO", "DIRT"}, {"SEOUL", "TURF"}}) {
                const Race course{
                    .region = region, .racingClass = racingClass, .distance = distance, .field = field};
                if (m_game.state.races.Best(course)) continue;
                // For 1000 this gives 57,000 to 60,999 milliseconds.
                const int time = distance * 57 + m_game.chance.bounded(distance * 4);
                const qint64 setAt = m_now - 1000 * Hour - m_game.chance.bounded(2000 * Hour);
                m_game.state.races.SaveBest(
                    course, {horses[m_game.chance.bounded(horses.size())].id, 0, time, setAt});
            }
        }
    }
}

void SampleRaces::AddOpenRace(qint64 startAt) {
    // Taken from the start time, so races 20 minutes apart get successive turns without a stored
    // counter.
    const int turn = int(startAt / (20 * Minute));
    Race race = NewRace(turn, m_now, startAt);
    if (turn % 6 == 2) race.password = Password;
    if (turn % 5 == 2) race.authorId = ABot(turn);
    race.needsLicense = turn % 12 == 4;
    // ReadRaceOrder refuses two spaces in a row, so a race ordered through it can't have such a
    // name.
    if (turn % LongOpen == 0) race.name.replace(' ', "   ");  // hidden from the game's lists
    m_game.state.races.Add(race);
}

// Needs at least one free bot of class 0, or the remainder would divide by zero.
int SampleRaces::ABot(int turn) {
    const QList<Horse> horses = m_game.state.horses.FreeBots(0);
    return horses[turn * 10 % horses.size()].ownerId;
}

}  // namespace server
