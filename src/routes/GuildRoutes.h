#pragma once

#include <QString>

#include "routes/ShowSignal.h"

namespace Trovenna {

/// For "GuildWindow", the hub of the player's own guild.
struct GuildProperties : WindowProperties {
    explicit GuildProperties(int id = 0) : guildId(id) {}
    int guildId;
};

/// For "SelectOptionGuildWindow", where players without a guild begin.
struct SelectOptionGuildWindowProperties : WindowProperties {};

/// For "GuildListRaceWindow".
struct GuildListRaceWindowProperties : WindowProperties {
    QString RaceStatus = "OPEN";  ///< or "CLOSED": the tab
    bool IsKeepFilters = false;
};
struct OnShowGuildListRaceWindowSignal : ShowSignal<GuildListRaceWindowProperties> {};

}  // namespace Trovenna
