#pragma once

#include "server/state/State.h"

namespace server {

/// Stocks the shop and the players' bags of a new state, and makes items of what its horses wear.
void AddSampleItems(State& state, qint64 now);

}  // namespace server
