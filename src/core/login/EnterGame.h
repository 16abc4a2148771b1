#pragma once

namespace Trovenna {

/// The player has signed in: from now on the game watches for another device and takes push messages.
void NoticeSignIn();

/// The same, and on to the main menu.
void EnterGame();

}  // namespace Trovenna
