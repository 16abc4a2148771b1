#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// Lending and the special races.
Screens FarmScreens();

}  // namespace Trovenna
