#pragma once

#include <QString>

#include "engine/Signals.h"

// How the panels of the login scene call each other, and how the rest of the game reaches them.
namespace Trovenna {
using namespace engine;

/// Whether the sign-in button can be pressed.
struct OnEnableLoginButton : Signal<bool> {};
inline void EnableLoginButton() {
    Signals::Get<OnEnableLoginButton>().Dispatch(true);
}

struct OnShowBG : Signal<> {};

// Each shows a panel; the text names one to hide first, if any.
struct OnShowMenuLoginApp : Signal<QString> {};
struct OnShowMenuLoginWeb : Signal<QString> {};
struct OnShowMenuFogotApp : Signal<QString> {};
struct OnShowMenuRegisApp : Signal<QString> {};

}  // namespace Trovenna
