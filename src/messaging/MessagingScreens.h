#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// Push notifications.
Screens MessagingScreens();

}  // namespace Trovenna
