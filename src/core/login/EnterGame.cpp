#include "core/login/EnterGame.h"

#include "api/NetworkManager.h"
#include "core/OtherLoginPopup.h"
#include "engine/Log.h"
#include "messaging/PushNotificationController.h"

namespace Trovenna {

void NoticeSignIn() {
    if (OtherLoginPopup* notice = OtherLoginPopup::Instance()) notice->OnLogin();
    if (auto* push = PushNotificationController::Instance()) push->InitializePushMessaging();
}

void EnterGame() {
    Log::Line("Login to game");
    NoticeSignIn();
    NetworkManager::Instance()->GoToHome();
}

}  // namespace Trovenna
