#pragma once

#include <QString>

#include "engine/Signals.h"

// How the panels of the login scene call each other, and how the rest of the game reaches them.
namespace Trovenna {
using namespace engine;

/// Whether the sign-in button can be pressed.
struct OnEnableLoginButton : Signal<bool> {};

struct OnShowBG : Signal<> {};

/// Shows the sign-in panel; the text names a panel to hide first, if any.
struct OnShowMenuLoginApp : Signal<QString> {};

}  // namespace Trovenna
