#pragma once

#include <functional>

#include "core/DSingleton.h"

namespace Trovenna {
using namespace engine;

/// Messages that reach the phone while the game is closed. The device's token is never logged.
class PushNotificationController : public DSingleton<PushNotificationController> {
public:
    /// Registers this device for the signed-in player.
    void InitializePushMessaging() {}

    // The action runs once the server has agreed. This device has no push service yet, so there is nothing to give up,
    // and nothing that the server could agree to send.
    virtual void SendUnsubscrible(std::function<void()> done = {}) {
        if (done) done();
    }
    virtual void ResendSubscrible(std::function<void()> done) { Q_UNUSED(done) }
};

}  // namespace Trovenna
