#pragma once

#include "core/Messages.h"
#include "engine/World.h"

namespace Trovenna {

/// False, and the player is told, while the device has no network.
inline bool RequireConnection() {
    if (Device().phone->IsOnline()) return true;
    ShowMessage("Information", "Disconnect, please try again.");
    return false;
}

}  // namespace Trovenna
