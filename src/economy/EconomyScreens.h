#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// Items, the shop and the exchange.
Screens EconomyScreens();

}  // namespace Trovenna
