#include "messaging/MessagingScreens.h"

#include "messaging/PushNotificationController.h"

namespace Trovenna {

Screens MessagingScreens() {
    return {.managers = {Manager<PushNotificationController>("PushNotificationController")}};
}

}  // namespace Trovenna
