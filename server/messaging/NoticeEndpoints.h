#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// Push messages to devices, the warning for all players, the testers' orders for both, and the weather.
void AddNoticeEndpoints(Router& api, Router& rest, Game& game);

}  // namespace server
