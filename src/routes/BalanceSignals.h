#pragma once

#include "engine/Signals.h"

namespace Trovenna {
using namespace engine;

/// Windows lock themselves while a wallet transaction runs; true makes them usable again.
struct OnSetInteractable : Signal<bool> {};

}  // namespace Trovenna
