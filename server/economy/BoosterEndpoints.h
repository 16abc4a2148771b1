#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// A player's boosters, the dopings of their horses, and energy.
void AddBoosterEndpoints(Router& router, Game& game);

}  // namespace server
