#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The mailbox. From now on every finished race writes to the players who ran in it.
void AddMailEndpoints(Router& router, Game& game);

}  // namespace server
