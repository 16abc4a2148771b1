#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// What it takes to watch a race: its horses, its steps and its prizes.
void AddWatchEndpoints(Router& api, Router& rest, Game& game);

}  // namespace server
