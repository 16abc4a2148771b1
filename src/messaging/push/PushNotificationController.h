#pragma once

#include "api/RequestCallback.h"
#include "base/DSingleton.h"
#include "messaging/push/PushService.h"

namespace Trovenna {

/// Has the game server put this device on its broadcast topic or take it off, and turns the messages that
/// come into a toast or a warning. A request's callback runs only when the server has agreed.
class PushNotificationController : public DSingleton<PushNotificationController> {
public:
    explicit PushNotificationController(PushService& service) { UseService(service); }
    void UseService(PushService& service);

    /// Gets the token, and subscribes it unless the player has switched notifications off.
    void InitializePushService();
    bool IsInitialized() const { return m_isInitialized; }

    void SendSubscrible(const QString& topic, const QString& token, const Callback<>& callback = {});
    void ResendSubscrible(const Callback<>& callback) {
        SendSubscrible(_currentTopic, _currentToken, callback);
    }
    void SendUnsubscrible(const QString& token, const Callback<>& callback);
    void SendUnsubscrible(const Callback<>& callback) { SendUnsubscrible(_currentToken, callback); }

    /// Shows what the server wants every player to know, once a run.
    void GetWarningNotification();
    static void ShowWarningPopup(const QString& title, const QString& message);
    void TestBroadcast();

    void OnCreated() override;

private:
    Routine SubscribeDevice();
    void OnSwitched(bool allow, const Callback<>& agreed);
    void GiveUpToken();
    void OnMessageReceived(const PushMessage& message);
    Routine ShowNotification(NotificationData notification);

    Ref<PushService> m_service;
    bool m_isInitialized = false;
    bool _isSubscribeSuccess = false;
    bool _isGotWarning = false;
    QString _currentTopic;
    QString _currentToken;  ///< none while nobody is signed in; never logged
};

}  // namespace Trovenna
