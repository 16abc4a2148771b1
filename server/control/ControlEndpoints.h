#pragma once

#include "server/Game.h"
#include "server/http/Faults.h"
#include "server/http/Router.h"
#include "server/push/SockJsPort.h"
#include "server/push/SocketIoPort.h"

namespace server {

/// The testers' orders; README.md lists them.
void AddControlEndpoints(Router& router, Game& game, Faults& faults, SockJsPort& sockJs,
                         SocketIoPort& socketIo);

}  // namespace server
