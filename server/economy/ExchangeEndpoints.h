#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// Changes of one currency into another, and the checks of what the wallet confirmed.
void AddExchangeEndpoints(Router& router, Game& game);

}  // namespace server
