#pragma once

#include "engine/time/Routine.h"

namespace Trovenna {

struct VersionCheckData;

/// Tells of a newer version; OK leads to the store.
void AnnounceVersion(const VersionCheckData& version);

/// After a start without a connection: checks the version once there is one, so that the real-time connection
/// begins too. A newer version is announced where it doesn't disturb, never over a race.
engine::Routine CheckVersionLate();

}  // namespace Trovenna
