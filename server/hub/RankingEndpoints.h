#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The leaderboards of horses and stables, and the course records.
void AddRankingEndpoints(Router& router, Game& game);

}  // namespace server
