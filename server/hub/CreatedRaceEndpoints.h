#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The races that players make: what it costs, making and deleting one, and their list.
void AddCreatedRaceEndpoints(Router& router, Game& game);

}  // namespace server
