#include "guildvault/GuildVaultScreens.h"

namespace Trovenna {

Screens GuildVaultScreens() {
    Screens screens;
    return screens;
}

}  // namespace Trovenna
