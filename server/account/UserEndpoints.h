#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The players: who they are, what they own, and what they change about themselves.
void AddUserEndpoints(Router& router, Game& game);

}  // namespace server
