/*
 * Keeps the device on the game server's broadcast topic and puts incoming messages on the screen.
 * A sign-in starts SubscribeDevice, which waits for the service's token, takes the last accepted
 * token off the topic and then subscribes the present one. The settings switch and the loss of the
 * sign-in go through the same two requests, SendSubscrible and SendUnsubscrible. An empty
 * _currentToken means there is nothing to subscribe or take off. Messages take a separate path:
 * OnMessageReceived sorts them into a toast, which waits for a free screen, and a warning, which
 * does not wait.
 */
#include "messaging/push/PushNotificationController.h"

#include "api/MainMenuApiHelper.h"
#include "base/GameBuildConfig.h"
#include "engine/Log.h"
#include "kit/GameConstant.h"
#include "kit/Navigation.h"
#include "kit/Reading.h"
#include "messaging/push/PushNotificationPopup.h"
#include "routes/SessionSignals.h"
#include "ui/Uncovered.h"
#include "ui/popups/SettingsPopUpProperties.h"
#include "ui/popups/WarningPopupProperties.h"

namespace Trovenna {

namespace {

using namespace GameConstant;

QString TopicOf(Mode mode) {
    static const QMap<Mode, QString> topics{{Mode::DEV, FCM_TOPIC_BROADCAST_DEV},
                                            {Mode::STAGE, FCM_TOPIC_BROADCAST_STG},
                                            {Mode::PROD, FCM_TOPIC_BROADCAST_PROD}};
    return topics.value(mode);
}

bool AreNotificationsOn() {
    // A device that has never stored the setting counts as switched on.
    return Device().preferences->GetInt(KEY_NOTIFICATION, 1) == 1;
}

bool IsBeforeTheGame() {
    const QStringList scenes{GameScene::SPLASH_SCENE, GameScene::LOGIN, GameScene::LOADING};
    return scenes.contains(World::Current().scenes.Active().Name());
}

}  // namespace

void PushNotificationController::OnCreated() {
    DSingleton::OnCreated();
    Signals::Get<OnSignedIn>().AddListener(this, &PushNotificationController::InitializePushService);
    Signals::Get<OnSwitchNotifications>().AddListener(this, &PushNotificationController::OnSwitched);
    Signals::Get<OnSignInTakenAway>().AddListener(this, &PushNotificationController::GiveUpToken);
}

void PushNotificationController::UseService(PushService& service) {
    // Without this, the former service's messages would still arrive beside the new one's. The
    // constructor's call finds none to leave.
    if (m_service) m_service->messageReceived.RemoveListener(this);
    m_service = &service;
    service.messageReceived.AddListener(this, &PushNotificationController::OnMessageReceived);
}

// The subscription

void PushNotificationController::InitializePushService() {
    m_isInitialized = true;
    StartRoutine(SubscribeDevice());
}

Routine PushNotificationController::SubscribeDevice() {
    const Async<QString> request = m_service->RequestToken();
    const QString token = co_await request;
    if (token.isEmpty()) co_return;
    _currentTopic = TopicOf(GameBuildConfig::instance().serverMode);
    // Kept before the setting is looked at: a player who switches notifications on later is
    // subscribed with this token by OnSwitched.
    _currentToken = token;
    if (!AreNotificationsOn()) co_return;

    // The earlier token is usually this one, so the two requests must not overtake each other.
    const auto subscribe = [this](RequestEnd) {
        // The setting is read again because the player may have changed it while the request was
        // under way. OnSwitched sends nothing if the token has been given up by then.
        if (AreNotificationsOn()) OnSwitched(true, {});
    };
    const QString earlier = Device().preferences->GetText(KEY_TOKEN);
    if (earlier.isEmpty()) co_return ResendSubscrible({});
    RequestCallback anyAnswer(this, [](bool, int, const QByteArray&) {});
    MainMenuApiHelper::UnsubscribeFCM(_currentTopic, earlier, anyAnswer.Silently().WhenEnded(subscribe));
}

void PushNotificationController::OnSwitched(bool allow, const Callback<>& agreed) {
    if (!_currentToken.isEmpty()) return allow ? ResendSubscrible(agreed) : SendUnsubscrible(agreed);
    if (!allow) agreed();  // without a token there is nothing to give up, and nothing to be had
}

/// The server may refuse this, too, because the sign-in is gone: it is sent once. The next sign-in brings the
/// token back.
void PushNotificationController::GiveUpToken() {
    // The token is emptied before the request goes out, so a switch or a late subscribe finds
    // none.
    if (!_currentToken.isEmpty()) SendUnsubscrible(std::exchange(_currentToken, {}), {});
}

void PushNotificationController::SendSubscrible(const QString& topic, const QString& token,
                                                const Callback<>& callback) {
    // Only a token the server took is stored, so KEY_TOKEN names the one to take off at the next
    // sign-in.
    const auto remember = [=, this](bool, int code, const QByteArray&) {
        if (code != 200) return;
        _isSubscribeSuccess = true;
        Device().preferences->Set(KEY_TOKEN, token);
        callback();
    };
    MainMenuApiHelper::SubscribeFCM(topic, token, RequestCallback(this, remember).Silently());
}

void PushNotificationController::SendUnsubscrible(const QString& token, const Callback<>& callback) {
    const auto tell = [callback](bool, int code, const QByteArray&) {
        if (code == 200) callback();
    };
    MainMenuApiHelper::UnsubscribeFCM(_currentTopic, token, RequestCallback(this, tell).Silently());
}

void PushNotificationController::TestBroadcast() {
    if (!_isSubscribeSuccess) return Log::Line("[TestBroadcast] Subscribe FCM failed");
    MainMenuApiHelper::TestBroadcast("broadcast", {});
}

// Messages

void PushNotificationController::OnMessageReceived(const PushMessage& message) {
    Log::Line("[Push] A message has come");
    const NotificationData& notification = message.notification;
    if (notification.title.isEmpty() && notification.body.isEmpty()) return;
    // The data's own priority goes before the message's, and the word may stand anywhere in it. A
    // warning that comes before the game is dropped, not kept for later.
    if (!message.data.value("priority", message.priority).contains("WARNING"))
        StartRoutine(ShowNotification(notification));
    else if (!IsBeforeTheGame())
        ShowWarningPopup(notification.title, notification.body);
}

// Takes its own copy, since the message may be gone by the time the screen is free.
Routine PushNotificationController::ShowNotification(NotificationData notification) {
    co_await Wait::Until(IsScreenUncovered);
    OpenPopup(ScreenIds::PushNotificationPopup,
              std::make_shared<PushNotificationPopupProperties>(notification.title, notification.body));
}

void PushNotificationController::GetWarningNotification() {
    if (_isGotWarning) return;
    const auto show = [this](const QList<WarningNotificationData>& warnings) {
        // The flag is set by the answer, not by the call, so two requests may be under way; only
        // the first answer can show a warning. An empty list counts as an answer, too.
        if (std::exchange(_isGotWarning, true) || warnings.isEmpty()) return;
        ShowWarningPopup(warnings.first().template_.title, warnings.first().template_.body);
    };
    MainMenuApiHelper::GetWarningNotification(Read(this, Reading::Silent, show));
}

void PushNotificationController::ShowWarningPopup(const QString& title, const QString& message) {
    auto warning = std::make_shared<WarningPopupProperties>();
    warning->Title = title;
    warning->Message = message;
    OpenPopup(ScreenIds::WarningPopup, warning, Opening::Over);
}

}  // namespace Trovenna
