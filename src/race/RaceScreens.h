#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The race scene and the broadcast.
Screens RaceScreens();

}  // namespace Trovenna
