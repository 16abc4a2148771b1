#pragma once

#include "base/DSingleton.h"
#include "ui/popups/SettingsPopUpProperties.h"

namespace Trovenna {

/// Messages that reach the phone while the game is closed. This device has no push service yet, so there is
/// nothing to give up, and nothing that the server could agree to send.
class PushNotificationController : public DSingleton<PushNotificationController> {
public:
    void OnCreated() override {
        DSingleton::OnCreated();
        Signals::Get<OnSwitchNotifications>().AddListener(this, [](bool allow, const Callback<>& agreed) {
            if (!allow) agreed();
        });
    }
};

}  // namespace Trovenna
