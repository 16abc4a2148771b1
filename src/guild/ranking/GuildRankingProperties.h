#pragma once

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "GuildRankingWindow".
struct GuildRankingProperties : WindowProperties {
    explicit GuildRankingProperties(int id = 0, int horses = 0) : guildId(id), totalHorse(horses) {}
    int guildId;
    int totalHorse;  ///< in the guild's farm
};

}  // namespace Trovenna
