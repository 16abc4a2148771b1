#pragma once

#include "api/records/GuildVaultRecords.h"
#include "server/Game.h"
#include "server/http/Router.h"

namespace server {

/// What a guild's vault holds, for its members to read.
void AddVaultEndpoints(Router& router, Game& game);

/// An armour piece or a skin as the vault's lists show it. Its id is its token.
Trovenna::GuildVaultNftDetailRecord VaultCard(Game& game, const Item& item);

}  // namespace server
