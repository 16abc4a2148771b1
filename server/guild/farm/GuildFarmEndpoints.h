#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The guilds' farm: its lists, one horse, all that moves a horse, and the horse blacklist.
void AddGuildFarmEndpoints(Router& router, Game& game);

}  // namespace server
