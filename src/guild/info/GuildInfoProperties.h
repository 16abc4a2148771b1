#pragma once

#include "engine/Signals.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "GuildInfoWindow".
struct GuildInfoProperties : WindowProperties {
    explicit GuildInfoProperties(int id = 0) : guildId(id) {}
    int guildId;
};

/// Its lists. A row with NONE stands in the management window.
enum class GuildInfoTab { NONE, HORSE_FARM, HORSE_OWNER, MEMBER };

/// Somebody is no longer a member: the window reads its list anew.
struct RefreshMemberListSignal : engine::Signal<> {};

}  // namespace Trovenna
