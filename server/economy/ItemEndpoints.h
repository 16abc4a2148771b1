#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// Armour, skins and tickets: what a player owns, and what their horses wear.
void AddItemEndpoints(Router& router, Game& game);

/// The horse of this id, if the player may dress and feed it; refuses otherwise.
Horse HorseInCare(Game& game, const Request& request, int horseId);

}  // namespace server
