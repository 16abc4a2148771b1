#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The mailbox, push notifications and the partner's adverts.
Screens MessagingScreens();

}  // namespace Trovenna
