/*
 * Declares the function that hands over the guild farm's windows.
 */
#pragma once

#include "core/Screens.h"

namespace Trovenna {

Screens GuildFarmScreens();

}  // namespace Trovenna
