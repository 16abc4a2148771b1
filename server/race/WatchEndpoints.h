#pragma once

#include "api/records/RaceProcessRecords.h"
#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// What it takes to watch a race: its horses, its steps and its prizes.
void AddWatchEndpoints(Router& api, Router& rest, Game& game);

// The horses of `viewer`, an account, are marked; a broadcast has none.

/// A race with its horses, without their steps. The results are in it once the race is over.
Trovenna::RaceProcessData ProcessOf(Game& game, const Race& race, int viewer = 0);

/// All steps of all horses of a race.
Trovenna::RaceResData StepFileOf(Game& game, const Race& race, int viewer = 0);

}  // namespace server
