#pragma once

#include "engine/time/Routine.h"

namespace Trovenna {

/// Asks the server which bundles of models there are, and has them loaded in the versions that the version
/// list names. Without that list, which is waited for 10 seconds at most, every bundle counts as version 0.
/// Without a connection, or when the server fails, it asks again later.
engine::Routine LoadAssetBundles();

}  // namespace Trovenna
