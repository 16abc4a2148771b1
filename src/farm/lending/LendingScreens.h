#pragma once

#include "core/Screens.h"

namespace Trovenna {

Screens LendingScreens();

}  // namespace Trovenna
