#pragma once

#include "engine/objects/Callback.h"

namespace Trovenna {
using namespace engine;

/// For a request whose answer was lost: the server may have done all the same what it was asked for, and
/// taken the price. As soon as the server can be reached the balances are read anew, and `reachable` runs for
/// whatever else may have changed. `known` follows when the balances have been answered.
void ReadBalancesWhenReachable(const Callback<>& reachable = {}, const Callback<>& known = {});

}  // namespace Trovenna
