#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The races that guilds create, their conditions, and the way from a guild's revenue into its vault.
void AddGuildRaceEndpoints(Router& router, Game& game);

}  // namespace server
