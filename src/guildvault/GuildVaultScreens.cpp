/*
 * Joins the vault's screens and the guild races' screens into one set for registration.
 */
#include "guildvault/GuildVaultScreens.h"

#include "guildvault/races/GuildRaceScreens.h"
#include "guildvault/vault/VaultScreens.h"

namespace Trovenna {

Screens GuildVaultScreens() {
    Screens screens;
    screens += VaultScreens();
    screens += GuildRaceScreens();
    return screens;
}

}  // namespace Trovenna
