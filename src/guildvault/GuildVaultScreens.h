#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The guild's vault, its reward templates and its races.
Screens GuildVaultScreens();

}  // namespace Trovenna
