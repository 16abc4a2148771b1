#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// Sign-in by password and by wallet.
void AddAuthEndpoints(Router& router, Game& game);

}  // namespace server
