#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// What follows the finish of a race: where its result is published, and the rewards beside the prize.
void AddResultEndpoints(Router& router, Game& game);

}  // namespace server
