#pragma once

#include "api/records/GuildRecords.h"
#include "server/Game.h"

namespace server {

/// A guild as this player sees it.
Trovenna::GuildRecord GuildCard(Game& game, const Guild& guild, const Account& viewer);

Trovenna::GuildUpgradingInfo GuildLevelCard(int level);

}  // namespace server
