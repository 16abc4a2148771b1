#pragma once

#include "engine/Signals.h"

namespace Trovenna {

/// The race scene has given the screen back: the main menu shows its interface again.
struct ReActiveUiCameraSignal : engine::Signal<> {};

}  // namespace Trovenna
