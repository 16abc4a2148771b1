#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The ways into a guild, its hub and its settings.
Screens GuildEntryScreens();

}  // namespace Trovenna
