#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// A guild's lists of people, and all that changes who belongs to it.
void AddMemberEndpoints(Router& router, Game& game);

}  // namespace server
