#pragma once

#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// Tells the players who ran in a race what became of their horses.
void MailEntrants(Game& game, const Race& race, qint64 now);

/// The mailbox. From now on every finished race writes to the players who ran in it.
void AddMailEndpoints(Router& router, Game& game);

}  // namespace server
