#pragma once

#include "server/state/State.h"

namespace server {

/// For sample data: these horses have raced each other long ago, some often and some never.
void RunOldRaces(State& state, const QList<Horse>& horses, qint64 now);

}  // namespace server
