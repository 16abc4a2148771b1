#pragma once

#include "engine/Signals.h"

// What the race scene wants to hear of.
namespace Trovenna {
using namespace engine;

struct RaceStatusDetail;

/// A race is about to start, or has started.
struct OnReloadRaceStreamRunTime : Signal<const RaceStatusDetail&> {};

/// The broadcast login can't go on: it shows its own message.
struct ShowMessageLoginErrorSignals : Signal<> {};

}  // namespace Trovenna
