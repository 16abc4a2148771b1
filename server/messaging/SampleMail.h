#pragma once

#include "server/state/State.h"

namespace server {

/// What the sample players find in their mailboxes.
void AddSampleMail(State& state, qint64 now);

}  // namespace server
