#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// What a member can give to the vault, the giving itself, and the ranking of the donors.
void AddDonationEndpoints(Router& router, Game& game);

}  // namespace server
