#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// What players do for their horses: spend points, buy a level or a name, and take the points back.
void AddCareEndpoints(Router& router, Game& game);

}  // namespace server
