#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The managers that every room counts on, the splash, the sign-in and the loading scenes.
Screens CoreScreens();

}  // namespace Trovenna
