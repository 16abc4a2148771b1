#pragma once

#include "engine/Signals.h"

namespace Trovenna {
using namespace engine;

/// The server has seen this version of the game: what talks to it by itself may begin.
struct OnVersionChecked : Signal<> {};

/// The player has signed in by hand.
struct OnSignedIn : Signal<> {};

/// The game is on its way to the sign-in.
struct OnSigningOut : Signal<> {};

/// The account has signed in on another device.
struct OnSignInTakenAway : Signal<> {};

/// A notice must be read that a web page would cover.
struct OnCloseAdvertPages : Signal<> {};

/// The server answers nothing more until today's advert has been watched.
struct OnDailyAdDemanded : Signal<> {};

/// That advert has been watched, or can't be: what the server has refused may be asked for again.
struct OnDailyAdOver : Signal<> {};

}  // namespace Trovenna
