#pragma once

#include "kit/Reading.h"
#include "routes/HubRoutes.h"

/// From a race back to where the player came from. What has to be fetched for it goes through `reading`.
namespace Trovenna::WaysBack {

/// To whoever opened the race's window with this record.
void ToOpener(const MainMenuRaceDetailProperties& opener, Reading& reading);

/// To the race list, with the shared query as it stands.
void GoBackOpenRace(Reading& reading);

}  // namespace Trovenna::WaysBack
