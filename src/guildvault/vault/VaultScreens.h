#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// What a guild keeps, how members give to it, who gave most, and the master's reward templates.
Screens VaultScreens();

}  // namespace Trovenna
