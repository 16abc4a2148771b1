#pragma once

#include "ui/frame/WindowProperties.h"

namespace Trovenna {

enum class GuildSettingWindowTab { Info, Income, DisbandGuild, UpgradeGuild };

/// For "GuildSettingWindow".
struct GuildSettingProperties : WindowProperties {
    explicit GuildSettingProperties(GuildSettingWindowTab tab = {}) : guilddSettingWindowTab(tab) {}
    GuildSettingWindowTab guilddSettingWindowTab;  ///< any but the upgrade opens the information
};

}  // namespace Trovenna
