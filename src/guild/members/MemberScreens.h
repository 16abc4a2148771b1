#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The windows about a guild's people: its lists, its rankings, its management and a player's profile.
Screens MemberScreens();

}  // namespace Trovenna
