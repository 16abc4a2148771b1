#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The shop: boosters for money, and armour and skins for a transaction of the wallet.
void AddShopEndpoints(Router& router, Game& game);

}  // namespace server
