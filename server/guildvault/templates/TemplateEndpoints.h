#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// A guild's reward templates, which its members read and its master changes, and what may go into one.
void AddTemplateEndpoints(Router& router, Game& game);

}  // namespace server
