#pragma once

#include "server/Game.h"
#include "server/http/Faults.h"
#include "server/http/Router.h"

namespace server {

/// What the game asks about adverts, the partner who shows them, and the testers' orders for both.
void AddAdvertEndpoints(Router& api, Router& rest, Game& game, Faults& faults);

}  // namespace server
