#pragma once

#include "server/state/State.h"

namespace server {

// Who may do what in a guild. Each gives the guild, or refuses in words that the player gets to read.

Guild RequireGuild(State& state, int guildId);  ///< it exists, and is not disbanded
Guild RequireMember(State& state, const Account& player, int guildId);
Guild RequireManager(State& state, const Account& player, int guildId);  ///< or the master
Guild RequireMaster(State& state, const Account& player, int guildId);

/// Takes an amount out of the guild's revenue, or refuses.
void SpendRevenue(State& state, int guildId, const QString& currency, double amount);

}  // namespace server
