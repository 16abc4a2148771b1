/*
 * Checks how push messages reach the player: the device's token is subscribed at sign-in, a
 * message becomes a toast or a warning popup, and a toast leaves by itself or by a swipe. A test
 * service hands out a fixed token and lets the tests dispatch messages directly. The socket
 * service is tested by itself at the end.
 */
#include "engine/controls/Draggable.h"
#include "messaging/push/PushNotificationController.h"
#include "messaging/push/SocketPushService.h"
#include "routes/SessionSignals.h"
#include "support/GameTest.h"
#include "ui/FadeAnimation.h"

using namespace Trovenna;

namespace {

struct TestPushService : PushService {
    Async<QString> RequestToken() override { co_return token; }
    QString token = "device-1";
};

struct PushTest : GameTest {
    void SignIn() {
        StartSignedIn();
        UseTestService();
    }
    // The service is put in after the game has started, so OnSignedIn is dispatched by hand to
    // make the controller ask it for its token.
    void UseTestService() {
        service = &Pushes().Owner().Add<TestPushService>();
        Pushes().UseService(*service);
        Signals::Get<OnSignedIn>().Dispatch();
        Run(1);
    }
    void Receive(const QString& priority = {}, const QMap<QString, QString>& data = {}) {
        service->messageReceived.Dispatch({priority, data, {0, "News", "The gates are open."}});
        Run(0.5);
    }
    static PushNotificationController& Pushes() { return *PushNotificationController::Instance(); }
    static bool IsToastShown() {
        return UIFrameManager::Instance()->IsOpen(ScreenIds::PushNotificationPopup);
    }

    TestPushService* service = nullptr;
};

}  // namespace

TEST_F(PushTest, SubscribesOnlyWhenTheEarlierTokenHasGoneHoweverThatEnded) {
    game->preferences->values["PNToken"] = "device-0";
    SignIn();
    // The new token waits until the request for the old one has ended. A 404 ends it as well as a
    // success, else a token the server has forgotten would block the new one.
    EXPECT_EQ(game->http->Count("/fcm/subscribe/broadcast-dev/device-1"), 0);
    game->http->Find("/fcm/unsubscribe/broadcast-dev/device-0")->Answer(404);
    game->http->Find("/fcm/subscribe/broadcast-dev/device-1")->Answer(200, "{}");
    EXPECT_EQ(game->preferences->values["PNToken"], "device-1");
    EXPECT_FALSE(game->log.join(' ').contains("device-"));

    Signals::Get<OnSignInTakenAway>().Dispatch();
    EXPECT_EQ(game->http->Count("/fcm/unsubscribe/broadcast-dev/device-1"), 1);
}

TEST_F(PushTest, ADisplacedDeviceUnsubscribesOnceHoweverThatEnds) {
    const QByteArray displaced = R"({"message":"Your account is currently logged onto another device"})";
    game->preferences->values["PNToken"] = "device-0";
    SignIn();
    // Unsubscribing tells the displaced device once more that it is displaced. If that led to
    // another unsubscribing it would go on without end, so the count must still be 1 after ten
    // seconds.
    Refuse("/fcm/unsubscribe/broadcast-dev/device-1", 401, displaced);
    game->http->Find("/fcm/unsubscribe/broadcast-dev/device-0")->Answer(401, displaced);
    Run(10);
    EXPECT_EQ(game->http->Count("/fcm/unsubscribe/broadcast-dev/device-1"), 1);
    EXPECT_EQ(game->http->Count("/fcm/subscribe/broadcast-dev/device-1"), 0);

    Signals::Get<OnSignedIn>().Dispatch();
    game->http->Find("/fcm/unsubscribe/broadcast-dev/device-0")->Answer(200, "{}");
    EXPECT_EQ(game->http->Count("/fcm/subscribe/broadcast-dev/device-1"), 1);
}

TEST_F(PushTest, SwitchedOffItSubscribesNothing) {
    game->preferences->values["PushNotification"] = 0;
    SignIn();
    EXPECT_EQ(game->http->Count("device-1"), 0);
}

TEST_F(PushTest, ThePriorityDecidesBetweenWarningAndToast) {
    Start();
    UseTestService();
    Receive("WARNING");
    EXPECT_EQ(Popup(), "") << "at the sign-in";

    Restart();
    SignIn();
    service->messageReceived.Dispatch({"WARNING"});
    EXPECT_EQ(Popup(), "") << "without a notification";
    // The priority in the data outweighs the message's own: "warning" in small letters gives a
    // toast despite WARNING, and HIGH_WARNING gives a warning despite normal.
    Receive("WARNING", {{"priority", "warning"}});
    EXPECT_EQ(Popup(), "PushNotificationPopup");
    Receive("normal", {{"priority", "HIGH_WARNING"}});
    EXPECT_EQ(Popup(), "WarningPopup");
}

TEST_F(PushTest, AToastWaitsForTheOverlayAndLeavesByItself) {
    SignIn();
    FadeAnimation::Instance()->OnFadeIn();
    Receive();
    // The 3 seconds under the overlay don't use up the toast's time, which ends between 4.8 and
    // 5.8 seconds after the fade-out.
    Run(3);
    EXPECT_FALSE(IsToastShown() || FadeAnimation::Instance()->IsIdle());
    FadeAnimation::Instance()->OnFadeOut();
    Run(4.8);
    EXPECT_TRUE(IsToastShown());
    Run(1);
    EXPECT_FALSE(IsToastShown());
}

TEST_F(PushTest, AnOpenedToastStaysUntilItIsSwipedAway) {
    SignIn();
    Receive();
    Press("btnClick");
    // Ten seconds are longer than an unopened toast stays, so opening it has stopped its clock. 49
    // sideways is too short a swipe and 50 is enough; the 250 downwards don't count.
    for (const int distance : {49, -50}) {
        Run(10);
        auto& toast = On<Draggable>("_rectPanel");
        toast.Begin({500, 50});
        toast.Move({500. + distance, 300});
        toast.End();
        Run(1);
        EXPECT_EQ(IsToastShown(), distance == 49);
    }
}

TEST_F(PushTest, TheWarningIsAskedForUntilItHasCome) {
    const QString path = "/fcm/warning-notification";
    Refuse(path, 500);
    StartSignedIn();
    Answer(path, R"({"data":[{"template":{"title":"Careful","body":"Never share your key."}}]})");
    // The request at sign-in failed, so the first call asks again. The second finds the warning
    // already there, which makes two requests in all.
    for (int i = 0; i < 2; ++i) {
        Pushes().GetWarningNotification();
        Run(1);
    }
    EXPECT_EQ(Read("txtMessage"), "Never share your key.");
    EXPECT_EQ(game->http->Count(path), 2);
}

TEST(SocketPushServiceTest, ComesBackWithTheSameToken) {
    TestGame game;
    EXPECT_EQ(game.Add<SocketPushService>("").RequestToken().Result(), "");
    const QString token = game.Add<SocketPushService>("ws://push.example").RequestToken().Result();
    game.sockets->last->Drop();
    game.Run(1.1);
    game.sockets->last->Accept();
    // The first connection and the one after the drop. The service with an empty address has
    // opened none.
    EXPECT_EQ(game.sockets->created, 2);
    EXPECT_EQ(game.sockets->last->sent, QStringList{token});

    int answered = 0;
    game.sockets->last->ponged = [&] { ++answered; };
    game.Run(119);
    EXPECT_GE(answered, 3) << "gateways cut a connection that is silent for a minute";
    // A new service gets the same token, so it has to be kept outside the service that made it.
    EXPECT_EQ(game.Add<SocketPushService>("ws://push.example").RequestToken().Result(), token);
}
