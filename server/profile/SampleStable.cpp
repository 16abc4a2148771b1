/*
 * Fills the sample account's stable, then gives one horse a history. Add stores three horses with
 * fixed roles, makes the others by formula, runs past races for the champion, puts the purse back
 * and tops up the records. The values that these methods choose follow from a running turn number
 * instead of chance. All the work happens inside one transaction, kept as the last step. The
 * sample account has to exist beforehand, because its id becomes the owner of the new horses.
 */
#include "server/profile/SampleStable.h"

#include "server/Clock.h"
#include "server/state/SampleData.h"

namespace server {

namespace {

constexpr int RacesRun = 25;
constexpr int RecordsHeld = 23;

const QStringList FirstWords{"Autumn", "Moonlit", "Brave", "Coral", "Little", "Scarlet", "Ivory"};
const QStringList LastWords{"Waltz", "Promise", "Rocket", "Blossom", "Legend", "Ripple", "Banner", "Sonata"};
const QStringList Occasions{"Spring Cup", "Lantern Stakes", "Harbour Derby", "Founders' Trophy",
                            "Autumn Classic"};

}  // namespace

void SampleStable::Add() {
    State& state = m_game.state;
    Database::Transaction whole(state.database);
    m_ownerId = state.accounts.FindByEmail(SampleData::Email)->id;
    const int owned = int(state.horses.OwnedBy(m_ownerId).size());
    // More than 27 horses mean that the stable has been filled before, so a second call ends here
    // without adding anything.
    if (owned > Size / 2) return;

    const Horse champion = AddHorse(1, Champion, Training::MostLevels - 1);
    AddHorse(4, Master, Training::MostLevels);
    Horse learner = AddHorse(6, Learner, 14);
    // AddHorse keeps experience below the threshold by taking a remainder, so the learner is
    // lifted past it afterwards and saved again.
    learner.experience = Training::ExperienceToLeave(learner.level) + 40;
    state.horses.Save(learner);
    // The start skips the horses already owned and the three above: with 2 owned, turns 5 to 54
    // add 50 and the total is 55. The word lists hold 7 and 8 entries, so a pair returns only
    // after 56 turns and no generated name comes twice.
    for (int turn = owned + 3; turn < Size; ++turn)
        AddHorse(turn, FirstWords[turn % FirstWords.size()] + ' ' + LastWords[turn % LastWords.size()],
                 1 + turn % 11);

    const auto purse = Accounts::Purse::InGame;
    // Has to be read before the races, which can change the purse. The difference is paid
    // afterwards: 1000 before and 1300 after gives a payment of -300.
    const auto balances = state.accounts.Balances(m_ownerId, purse);
    for (int turn = 0; turn < RacesRun; ++turn) AddRace(champion, turn);
    for (const auto& [currency, before] : balances)  // the prizes are long spent
        state.accounts.Pay(m_ownerId, purse, currency,
                           before - state.accounts.Balance(m_ownerId, purse, currency));
    AddRecords(champion);
    whole.Keep();
}

Horse SampleStable::AddHorse(int turn, const QString& name, int level) {
    // Level 6 gives class 4; from level 12 on the class stays at 1. ExperienceToLeave must not be
    // zero for a level used here, the top one included, since it is a divisor.
    Horse horse{.ownerId = m_ownerId,
                .name = name,
                .gender = turn % 2 ? "FEMALE" : "MALE",
                .region = turn % 3 ? "TOKYO" : "SEOUL",
                .racingClass = std::max(1, 7 - level / 2),
                .level = level,
                .experience = turn * 37 % Training::ExperienceToLeave(level),
                .bloodline = 1 + (turn * 5 + 9) % 12,
                .characteristic = 1 + turn % 6,
                .runType = 1 + turn % 4,
                .pattern = 1 + turn / 2 % 4};
    Training training{.unspent = level > 12 ? 5 : turn % 3, .hasVipPass = level > 20};
    // A stat includes the points spent on it, so both are set together. Turn 5 at level 6 spends 2
    // points on each, and its first stat is 34 + 6 + 2 + 12 = 54.
    for (std::size_t i = 0; i < horse.stats.size(); ++i) {
        training.spent[i] = level / 3;
        horse.stats[i] = 34 + level + training.spent[i] + (turn * 7 + int(i) * 11) % 23;
    }
    // The growing list serves as the loop's counter. Turn 5 gives SHORT 3, MEDIUM 2, LONG 1, DIRT
    // 0 and TURF 3.
    for (const char* ability : {"SHORT", "MEDIUM", "LONG", "DIRT", "TURF"})
        training.abilities << QString("%1 %2").arg(ability).arg((turn + training.abilities.size() * 3 + 2) %
                                                                4);

    horse.id = m_game.state.horses.Add(horse);
    m_game.state.horses.Train(horse, training);
    return horse;
}

void SampleStable::AddRace(const Horse& champion, int turn) {
    State& state = m_game.state;
    Race race;
    race.name = Occasions[turn % Occasions.size()];
    race.region = race.course = turn % 2 ? "TOKYO" : "SEOUL";
    race.racingClass = turn % 3 ? champion.racingClass : 0;
    race.distance = 1200 + 400 * (turn % 6);
    race.field = turn % 3 == 1 ? "DIRT" : "TURF";
    race.weather = "CLEAR";
    race.entryFee = turn % 4 ? 10 : 0;
    race.prize = race.entryFee * 12;
    race.maxGate = 12;
    race.password = turn % 4 == 2 ? "horse123" : "";
    if (turn % 5 == 1) race.SwitchOff(Factor(turn % 8));
    race.seed = quint32(turn);
    // Turn 0 lies about 121 days back and the last turn about 48, so the races run from oldest to
    // newest and leave the latest 45 days free.
    race.startAt = m_now - 45 * Day - (RacesRun - turn) * (3 * Day + 95 * Minute);
    race.openAt = race.schedulingAt = race.waitingAt = race.startAt - 8 * Minute;
    race.endAt = race.startAt + 4 * Minute;
    race.id = state.races.Add(race);

    RaceGates& gates = m_game.calendar.Gates();
    // The champion enters before the field is filled, so its gate is still free. Both steps use
    // the opening time, not the present.
    gates.Enter(race, champion, 1 + turn % race.maxGate, race.password, race.openAt);
    gates.Fill(race, 8, race.openAt);
    // Settling needs the entries from above. The race is marked as a result and saved again only
    // after that.
    RaceResults(state.accounts, state.horses, state.races, m_game.pushes).Settle(race, *m_game.runs.Of(race));
    race.status = RaceStatus::Result;
    state.races.Save(race);
}

/// Besides those that it has set in its races.
void SampleStable::AddRecords(const Horse& champion) {
    State& state = m_game.state;
    // Records won in the races count towards the total, so the loop adds just what is lacking.
    int held =
        state.database.Value("SELECT count(*) FROM best_times WHERE horse_id = ?", {champion.id}).toInt();
    for (int turn = 0; held < RecordsHeld; ++turn) {
        // Sixteen turns go through each pair of region and class, and the next sixteen repeat them
        // 200 further. No course comes twice, so each save may count as one more record.
        const Race course{.region = turn % 2 ? "TOKYO" : "SEOUL",
                          .racingClass = turn / 2 % 8,
                          .distance = 1000 + 200 * (turn / 16 + turn * 5 % 8),
                          .field = turn % 3 ? "TURF" : "DIRT"};
        const auto best = state.races.Best(course);
        if (best && best->horseId == champion.id) continue;
        // Beats the standing record by 137. Without one, a distance of 1000 gives 62000 - 137 =
        // 61863.
        const int time = (best ? best->time : course.distance * 62) - 137;
        state.races.SaveBest(course, {champion.id, 0, time, m_now - (130 + turn) * (Day + 71 * Minute)});
        ++held;
    }
}

}  // namespace server
