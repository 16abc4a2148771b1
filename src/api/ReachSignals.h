#pragma once

#include "engine/Signals.h"

// What the request service notices of the server and the real-time connection must know.
namespace Trovenna {
using namespace engine;

/// A request got no answer: the server can't be reached.
struct OnServerUnreachable : Signal<> {};

/// A request was answered, with whatever status: the server is there.
struct OnServerAnswered : Signal<> {};

}  // namespace Trovenna
