#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The horses with what they have run, and who leads among horses and players.
void AddHorseEndpoints(Router& router, Game& game);

}  // namespace server
