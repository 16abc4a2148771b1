#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// The page that a wallet link leads to, and what stands behind it: it plays the wallet app.
void AddWalletEndpoints(Router& router, Game& game);

}  // namespace server
