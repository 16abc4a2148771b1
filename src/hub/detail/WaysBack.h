#pragma once

#include "kit/Reading.h"

namespace Trovenna {
class MainMenuRaceDetailWindow;
}

/// From a race back to where the player came from. What has to be fetched for it goes through `reading`.
namespace Trovenna::WaysBack {

/// To the window that the race's was opened over; where there is none, to the list that the player came by.
void FromRace(const MainMenuRaceDetailWindow& window, Reading& reading);

/// To the race list, with the shared query as it stands.
void GoBackOpenRace(Reading& reading);

}  // namespace Trovenna::WaysBack
