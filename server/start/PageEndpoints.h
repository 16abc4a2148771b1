#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The web pages outside the game that its buttons open.
void AddPageEndpoints(Router& router, Game& game);

}  // namespace server
