#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// A race's own window, and all that opens from it.
Screens RaceDetailScreens();

}  // namespace Trovenna
