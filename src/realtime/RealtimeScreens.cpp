/*
 * Builds the connection's object with a child strip that carries the view and its banner, and
 * lists it under the screens' managers.
 */
#include "realtime/RealtimeScreens.h"

#include "engine/View.h"
#include "realtime/WebSocketComponent.h"

namespace Trovenna {

namespace {

constexpr double ReadingTime = 14;  // seconds for a record with three long names

void BuildConnection(Object& connection) {
    Object& strip = connection.AddChild("MessageNotificationPanel");
    strip.Add<View>("realtime/MessageNotificationPanel.qml");
    auto& banner = strip.Add<MessageNotificationPanel>();
    banner._animDurations = ReadingTime;
    // Without this no notice would ever be shown, as the component passes over a missing banner.
    connection.Add<WebSocketComponent>()._messageNotificationPanel = &banner;
}

}  // namespace

Screens RealtimeScreens() {
    return {.managers = {{"WebSocketComponent", BuildConnection}}};
}

}  // namespace Trovenna
