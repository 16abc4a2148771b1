#pragma once

#include "engine/objects/Callback.h"
#include "engine/time/Async.h"

namespace Trovenna {
using namespace engine;

/// Hands a result on when it is there, also to an owner that is hidden meanwhile, whose routines would have
/// ended. Tells whether the owner was still there.
template <class T>
Async<bool> WhenLoaded(Async<T> load, Callback<const std::type_identity_t<T>&> use) {
    const T loaded = co_await load;
    use(loaded);
    co_return bool(use);
}

}  // namespace Trovenna
