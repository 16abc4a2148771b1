#pragma once

#include "api/RequestCallback.h"

namespace Trovenna {

/// Where the answer goes to a request that costs something. Only an Action makes one, because it sees to it
/// that nobody pays twice: an endpoint that takes this can't be called without.
class DeedCallback : public RequestCallback {
private:
    friend class Action;
    explicit DeedCallback(const RequestCallback& callback) : RequestCallback(callback) {}
};

}  // namespace Trovenna
