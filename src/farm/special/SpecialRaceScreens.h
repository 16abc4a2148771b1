#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The windows of the tournaments.
Screens SpecialRaceScreens();

}  // namespace Trovenna
