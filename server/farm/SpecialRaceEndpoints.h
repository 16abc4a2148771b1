#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The special races, and the days they are run on.
void AddSpecialRaceEndpoints(Router& router, Game& game);

}  // namespace server
