#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// Founding, joining and running a guild, and its farm.
Screens GuildScreens();

}  // namespace Trovenna
