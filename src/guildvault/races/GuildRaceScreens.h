#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The windows of a guild's races.
Screens GuildRaceScreens();

}  // namespace Trovenna
