#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The lists of races, one race with its gates, and the rankings.
Screens HubScreens();

}  // namespace Trovenna
