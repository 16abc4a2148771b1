#pragma once

#include "api/records/PushRecords.h"
#include "engine/time/Async.h"

namespace Trovenna {
using namespace engine;

/// Brings messages to this device. The game server addresses it by a token.
class PushService : public Component {
public:
    /// Comes to an empty token where this device can get no messages.
    virtual Async<QString> RequestToken() = 0;

    Signal<const PushMessage&> messageReceived;
};

}  // namespace Trovenna
