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

    // The action runs once the server has agreed: at once as long as this device isn't registered.
    virtual void SendUnsubscrible(std::function<void()> done = {}) {
        if (done) done();
    }
    virtual void ResendSubscrible(std::function<void()> done) { done(); }
};

}  // namespace Trovenna
