#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The list of guilds, founding one, and what its master sets: information, shares and level.
void AddGuildEndpoints(Router& router, Game& game);

}  // namespace server
