#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The connection, with the banner for its notices.
Screens RealtimeScreens();

}  // namespace Trovenna
