#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// Race lists, one race with its gates, and entering and leaving it.
void AddRaceEndpoints(Router& router, Game& game);

/// The races that a list's query asks for, and one page of them.
Races::Filter ReadRaceFilter(const Request& request);
Answer ListRaces(Game& game, const Request& request, const Races::Filter& filter);

/// The race that a request names; refuses when there is none.
Race FindRace(Game& game, const QString& id);

}  // namespace server
