#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The main menu.
Screens MenuScreens();

}  // namespace Trovenna
