#pragma once

#include "core/Screens.h"

namespace Trovenna {

/// The scenes of a broadcast, which shows one race after another with nobody choosing them.
///
///     on a screen of its own:  LoginStreaming -> LoadingStreaming -> GameStreaming -> LoadingStreaming ...
///     in the home panel:       the same without the sign-in, each scene beside the main menu
Screens BroadcastScreens();

}  // namespace Trovenna
