#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// What only a broadcast may know: a whole race before it is run. It takes `apiKey`; without one nobody may.
void AddBroadcastEndpoints(Router& api, Router& rest, Game& game, const QByteArray& apiKey);

}  // namespace server
