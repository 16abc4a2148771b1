#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// Profiles of horses and players.
Screens ProfileScreens();

}  // namespace Trovenna
