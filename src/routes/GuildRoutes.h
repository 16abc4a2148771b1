#pragma once

#include <QString>

#include "base/RaceStatus.h"
#include "engine/data/ParameterTable.h"
#include "routes/ShowSignal.h"

namespace Trovenna {

/// For "GuildWindow", the hub of the player's own guild.
struct GuildProperties : WindowProperties {
    explicit GuildProperties(int id = 0) : guildId(id) {}
    int guildId;
};

/// For "SelectOptionGuildWindow", where players without a guild begin.
struct SelectOptionGuildWindowProperties : WindowProperties {
    explicit SelectOptionGuildWindowProperties(bool openList = false)
        : IsNeedToOpenGuildListAsDefault(openList) {}
    bool IsNeedToOpenGuildListAsDefault;  ///< acts once
};

/// For "GuildVaultSettingWindow".
struct GuildVaultSettingWindowProperties : WindowProperties {
    explicit GuildVaultSettingWindowProperties(bool showVault = true) : IsShowGuildVaultScreen(showVault) {}
    bool IsShowGuildVaultScreen;  ///< else the reward templates
};

/// For "GuildRankingContributorsWindow".
struct GuildRankingContributorsWindowProperties : WindowProperties {};

/// For "GuildCreateRaceWindow".
struct GuildCreateRaceWindowProperties : WindowProperties {};

/// For "GuildJoinRequirementsWindow".
struct GuildJoinRequirementsWindowProperties : WindowProperties {
    explicit GuildJoinRequirementsWindowProperties(int id = 0) : GuildId(id) {}
    int GuildId;
};

/// For "GuildListRaceWindow".
struct GuildListRaceWindowProperties : WindowProperties {
    QString RaceStatus = Trovenna::RaceStatus::OPEN;  ///< or CLOSE: the tab
    ParameterTable Left;  ///< the query of a list that is opened again as the player left it
};
struct OnShowGuildListRaceWindowSignal : ShowSignal<GuildListRaceWindowProperties> {};

}  // namespace Trovenna
