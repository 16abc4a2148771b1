/*
 * Makes up a past for sample horses by running finished races with them. A queue holds each horse
 * as often as it is to race, NextField draws a field from it, and the race is run at once and
 * stored with its outcome. The winners' times also go into the course records.
 */
#include "server/race/OldRaces.h"

#include "server/Clock.h"
#include "server/race/RaceResults.h"

namespace server {

namespace {

constexpr int MostRaces = 5;  // of one horse
constexpr int MostRunners = 8, FewestRunners = 3;

/// Takes the next ones out of the queue. Nobody has two horses in one race.
QList<Horse> NextField(QList<Horse>& queue) {
    // The predicate builds the field while it picks what leaves the queue. Horses passed over,
    // because the field is full or their owner is in it, keep their order for the next race.
    QList<Horse> field;
    queue.removeIf([&](const Horse& horse) {
        const bool runs = field.size() < MostRunners &&
                          std::ranges::find(field, horse.ownerId, &Horse::ownerId) == field.end();
        if (runs) field << horse;
        return runs;
    });
    return field;
}

Race OldRace(int turn, qint64 now) {
    static const QStringList occasions{"Meadow", "Riverside", "Old Town", "Evergreen", "Foothill"};
    static const QStringList titles{"Plate", "Handicap", "Mile", "Sprint"};
    Race race{.name = occasions[turn % occasions.size()] + ' ' + titles[turn % titles.size()],
              .status = RaceStatus::Result,
              .region = turn % 2 ? "TOKYO" : "SEOUL",
              .distance = 1000 + 200 * (turn % 7),
              .field = turn % 3 ? "TURF" : "DIRT",
              .weather = "CLEAR",
              .minGate = FewestRunners,
              .maxGate = MostRunners,
              .seed = quint32(turn)};
    race.course = race.region;
    // Later turns lie further back: turn 3 starts 51 hours before turn 0. The seed is the turn
    // too, so it doesn't change from one call to the next.
    race.startAt = now - 60 * Day - turn * 17 * Hour;
    race.openAt = race.schedulingAt = race.waitingAt = race.startAt - Hour;
    race.endAt = race.startAt + 4 * Minute;
    return race;
}

/// No result may be faster than the course's record.
void KeepBest(Races& races, const Race& race, const Entry& winner) {
    // An equal time leaves the record with the horse that already holds it.
    const auto best = races.Best(race);
    if (!best || winner.time < best->time)
        races.SaveBest(race, {winner.horseId, race.id, winner.time, race.endAt});
}

}  // namespace

void RunOldRaces(State& state, const QList<Horse>& horses, qint64 now) {
    QList<Horse> queue;
    // The index decides how often a horse runs: 0, 6 and 12 never, 3 in rounds 0 to 2, and 5 in
    // all five rounds.
    for (int round = 0; round < MostRaces; ++round)
        for (int i = 0; i < horses.size(); ++i)
            if (i % (MostRaces + 1) > round) queue << horses[i];

    for (int turn = 0; !queue.isEmpty(); ++turn) {
        const QList<Horse> field = NextField(queue);
        // A field this small means that fewer than three owners are left in the queue, so no later
        // field could be larger and the rest is dropped.
        if (field.size() < FewestRunners) return;
        Race race = OldRace(turn, now);
        // The entries below carry this id, so the race must be added before they are made.
        race.id = state.races.Add(race);
        QList<Entry> entries;
        for (const Horse& horse : field)
            entries << Entry{.raceId = race.id,
                             .horseId = horse.id,
                             .ownerId = horse.ownerId,
                             .gate = int(entries.size()) + 1,
                             .runType = horse.runType,
                             .stats = horse.stats,
                             .outfit = horse.outfit,
                             .enteredAt = race.openAt};
        // Entries are stored after the run, when their places are known.
        for (const Entry& entry : RaceResults::Outcome(race, RaceRun(race, entries))) {
            state.races.AddEntry(entry);
            if (entry.place == 1) KeepBest(state.races, race, entry);
        }
    }
}

}  // namespace server
