#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The lending lists, a horse's contract, the owner's profits, and all deals.
void AddLendingEndpoints(Router& router, Game& game);

}  // namespace server
