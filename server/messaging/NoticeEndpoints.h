#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// Push messages to devices, and the weather.
void AddNoticeEndpoints(Router& router, Game& game);

}  // namespace server
