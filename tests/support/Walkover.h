#pragma once

#include "server/Game.h"

/// A race of the real server with a single gate: whoever enters wins its first prize of 100.
namespace Walkover {

inline server::Race Open(server::Game& game, double entryFee = 0) {
    server::Race race{.name = "Walkover",
                      .region = "TOKYO",
                      .distance = 1200,
                      .field = "TURF",
                      .weather = "CLEAR",
                      .entryFee = entryFee,
                      .prize = 200,
                      .minGate = 1,
                      .maxGate = 1};
    race.openAt = game.clock.Now();
    race.schedulingAt = race.waitingAt = race.startAt = race.endAt = race.openAt + server::Minute;
    race.id = game.state.races.Add(race);
    return race;
}

/// Up to its result.
inline void Run(server::Game& game, int raceId) {
    for (int step = 0; step < 4; ++step)
        game.calendar.Hurry(game.state.races.Find(raceId).value(), game.clock.Now());
}

}  // namespace Walkover
