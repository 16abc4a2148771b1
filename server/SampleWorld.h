#pragma once

#include "server/Game.h"

namespace server {

/// Fills a new state with the races, stables, markets and histories that make the game worth trying. Most
/// tests do without them, and have only the accounts of SampleData.
void AddSampleWorld(Game& game);

}  // namespace server
