#pragma once

#include <QString>

#include "engine/Signals.h"

namespace Trovenna {
using namespace engine;

struct SocketRaceData;

struct OnSocketConnectedSignal : Signal<> {};

/// The connection failed, and why. One failure may be told several times.
struct OnSocketErrorSignal : Signal<QString> {};

/// A frame of a live race has come; its steps are still to be fetched.
struct OnSocketUpdateSignal : Signal<> {};

/// A frame of a live race with its steps, and whether it is the first to be handed over. One whose steps hung
/// on the way may come after later ones. The last has no steps.
struct OnLiveRaceFrame : Signal<const SocketRaceData&, bool> {};

}  // namespace Trovenna
