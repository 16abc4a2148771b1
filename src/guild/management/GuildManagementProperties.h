#pragma once

#include "engine/Signals.h"
#include "ui/frame/WindowProperties.h"

namespace Trovenna {

/// For "GuildManagementWindow".
struct GuildManagementProperties : WindowProperties {
    explicit GuildManagementProperties(int id = 0) : guildId(id) {}
    int guildId;
};

enum class GuildManagementTab { APPLICATION, USER_BLACKLIST, HORSE_BLACKLIST, GUILD_BALANCE };

/// An application or an entry of a blacklist has gone: the window reads its list anew.
struct RefreshUISignal : engine::Signal<> {};

}  // namespace Trovenna
