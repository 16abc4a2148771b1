/*
 * Declares which managers, popups and menu windows the messaging part brings, and returns them as
 * one Screens value. Nothing is opened here: each entry pairs a name or screen id with what is
 * needed to build it, and for popups and windows that includes a QML file. The push controller has
 * a builder of its own because it depends on a second component.
 */
#include "messaging/MessagingScreens.h"

#include "api/NetworkManager.h"
#include "messaging/adverts/DailyAdManager.h"
#include "messaging/adverts/LumacastAdPopup.h"
#include "messaging/adverts/RewardCollectionPopupUI.h"
#include "messaging/adverts/WatchAndEarnWindow.h"
#include "messaging/mail/MailBoxController.h"
#include "messaging/mail/MailBoxWindow.h"
#include "messaging/push/PushNotificationController.h"
#include "messaging/push/PushNotificationPopup.h"
#include "messaging/push/SocketPushService.h"
#include "ui/ScreenTemplates.h"

namespace Trovenna {

namespace {

// The socket service is added first, as the inner argument, because the controller takes it in its
// constructor. The push address is the one for the API mode at the time of building.
void BuildPushController(Object& object) {
    const QString address = ServerSettings::For(NetworkManager::ApiMode()).pushAddress;
    object.Add<PushNotificationController>(object.Add<SocketPushService>(address));
}

}  // namespace

Screens MessagingScreens() {
    using Templates::Window;
    Screens screens;
    screens.managers = {{"PushNotificationController", BuildPushController},
                        Manager<DailyAdManager>("DailyAdManager")};
    // The ids must be the ones that callers open: DailyAdManager, for instance, opens its advert
    // by ScreenIds::LumacastAdPopup.
    screens.popups = {
        Templates::Notice<PushNotificationPopup>(ScreenIds::PushNotificationPopup,
                                                 "messaging/push/PushNotificationPopup.qml"),
        Templates::InsistentPopup<LumacastAdPopup>(ScreenIds::LumacastAdPopup,
                                                   "messaging/adverts/LumacastAdPopup.qml"),
        Templates::InsistentPopup<RewardCollectionPopupUI>(ScreenIds::RewardCollectionPopup,
                                                           "messaging/adverts/RewardCollectionPopup.qml"),
    };
    screens.menuObjects = {Manager<MailBoxController>("MailBoxController")};
    screens.menuScreens = {
        Window<MailBoxWindow>(ScreenIds::MailBoxWindow, "messaging/mail/MailBoxWindow.qml"),
        Window<WatchAndEarnWindow>(ScreenIds::WatchAndEarnWindow, "messaging/adverts/WatchAndEarnWindow.qml"),
    };
    return screens;
}

}  // namespace Trovenna
