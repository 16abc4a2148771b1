#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The tournaments, their race days and races, and the testers' orders for them.
void AddSpecialRaceEndpoints(Router& api, Router& rest, Game& game);

}  // namespace server
