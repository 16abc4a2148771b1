#include "realtime/RealtimeScreens.h"

#include "engine/View.h"
#include "realtime/WebSocketComponent.h"

namespace Trovenna {

namespace {

void BuildConnection(Object& connection) {
    Object& banner = connection.AddChild("MessageNotificationPanel");
    banner.GetPlacement().SetOrder(1);  // over the scenes' own screens, below all popups
    banner.Add<View>("realtime/MessageNotificationPanel.qml");
    connection.Add<WebSocketComponent>()._messageNotificationPanel = &banner.Add<MessageNotificationPanel>();
}

}  // namespace

Screens RealtimeScreens() {
    return {.managers = {{"WebSocketComponent", BuildConnection}}};
}

}  // namespace Trovenna
