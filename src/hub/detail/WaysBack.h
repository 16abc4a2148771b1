#pragma once

#include "kit/Reading.h"

namespace Trovenna {
class IWindowController;
class MainMenuRaceDetailWindow;
}  // namespace Trovenna

/// From a race back to where the player came from. What has to be fetched for it goes through `reading`.
namespace Trovenna::WaysBack {

/// To the window that the race's was opened over; where there is none, to the list that the player came by.
void FromRace(const MainMenuRaceDetailWindow& window, Reading& reading);

/// To the race list, with the shared query as it stands.
void GoBackOpenRace(Reading& reading);

/// Opens the list that the player has come to this window by, as they left it. Empty for who came by none.
std::function<void()> ToListUnder(const IWindowController& window);

}  // namespace Trovenna::WaysBack
