#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// What the game asks while it starts: its version, the time, and the asset bundles.
void AddStartEndpoints(Router& api, Router& rest, Game& game);

}  // namespace server
