#pragma once

#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// The player has signed in: from now on the game watches for another device and takes push messages.
void NoticeSignIn();

/// To the main menu.
void GoToHome();

/// Both of the above.
void EnterGame();

/// Offers to read the player's collection anew, and goes on with `next` whatever they answer.
void ShowPopupSyncHorse(const Callback<>& next = GoToHome);

}  // namespace Trovenna
