/*
 * Guards the guild requests by throwing a Refusal, which ends the request before it changes
 * anything. The role checks build on each other: manager and master ask for membership first, and
 * membership asks for a guild that exists and is active.
 */
#include "server/guild/GuildRights.h"

#include "engine/data/Decimal.h"
#include "server/http/Answer.h"

namespace server {

Guild RequireGuild(State& state, int guildId) {
    const Guild guild = state.guilds.Find(guildId);
    if (guild.id == 0 || !guild.isActive) throw Refusal{400, "There is no such guild."};
    return guild;
}

Guild RequireMember(State& state, const Account& player, int guildId) {
    // A player without guild has guildId 0, so a request for guild 0 would compare equal if 0 were
    // not ruled out first.
    if (guildId == 0 || player.guildId != guildId) throw Refusal{400, "You are not a member of this guild."};
    return RequireGuild(state, guildId);
}

Guild RequireManager(State& state, const Account& player, int guildId) {
    const Guild guild = RequireMember(state, player, guildId);
    if (player.guildRole != Role::Master && player.guildRole != Role::Manager)
        throw Refusal{400, "Only the guild's master and managers may do this."};
    return guild;
}

Guild RequireMaster(State& state, const Account& player, int guildId) {
    const Guild guild = RequireMember(state, player, guildId);
    if (player.guildRole != Role::Master) throw Refusal{400, "Only the guild's master may do this."};
    return guild;
}

void SpendRevenue(State& state, int guildId, const QString& currency, double amount) {
    using engine::Decimal;
    if (Decimal::FromDouble(amount) <= 0) throw Refusal{400, "The amount must be more than 0."};
    if (Decimal::FromDouble(state.guilds.Revenue(guildId, currency)) < Decimal::FromDouble(amount))
        throw Refusal{400, "The guild's revenue is too low."};
    // Earn adds, so the amount goes in with its sign turned.
    state.guilds.Earn(guildId, currency, -amount);
}

}  // namespace server
