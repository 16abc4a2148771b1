#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The horses in the tournaments' farms, and their ways in and out, which a wallet has to confirm.
void AddSpecialFarmEndpoints(Router& router, Game& game);

}  // namespace server
