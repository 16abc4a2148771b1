#pragma once

#include "server/Faults.h"
#include "server/Game.h"
#include "server/Router.h"
#include "server/push/SockJsPort.h"

namespace server {

/// The testers' orders; README.md lists them.
void AddControlEndpoints(Router& router, Game& game, Faults& faults, SockJsPort& sockJs);

}  // namespace server
