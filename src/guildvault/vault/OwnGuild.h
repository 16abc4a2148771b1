#pragma once

#include "guild/GuildController.h"

/// The guild whose vault the player is at.
namespace Trovenna::OwnGuild {

/// 0 while none is known.
inline int Id() {
    const GuildController* guilds = GuildController::Instance();
    return guilds && guilds->MyGuildInfo ? guilds->MyGuildInfo->id : 0;
}

inline bool IsLedByPlayer() {
    return Id() != 0 && GuildController::Instance()->MyRole() == GuildRole::MASTER;
}

}  // namespace Trovenna::OwnGuild
