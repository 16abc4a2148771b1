/*
 * Plays the start of the game against simulated storage, server and phone, and checks which scene,
 * message or stored value comes out. The tests lay out saved values and server answers first,
 * because requests go out as soon as Start runs, and then let seconds pass with Run. A start goes
 * from the version check over the saved sign-in and the player's record to either the login screen
 * or the main menu; failures on that path end in a message whose button tries again or goes on.
 * Tests with several rounds call Restart so that each begins with a fresh game.
 */
#include "api/records/RaceRecords.h"
#include "content/bundles/DLCManager.h"
#include "core/Messages.h"
#include "core/TNWeb3Wallet.h"
#include "engine/controls/Slider.h"
#include "engine/controls/Toggle.h"
#include "routes/HubSignals.h"
#include "support/GameTest.h"

using namespace Trovenna;

namespace {

struct StartTest : GameTest {};

}  // namespace

TEST_F(StartTest, TheFirstStartLeadsToTheLoginScreen) {
    Start(0.3);
    EXPECT_EQ(Read("m_textVersion"), "Dev1.0.2.3");
    const auto check = game->http->Find("/app-version");
    const ServerSettings server = ServerSettings::For(Mode::DEV);
    EXPECT_EQ(check->address,
              server.apiServer + server.apiGamePath + "/app-version?type=ANDROID&version=2.3");
    // No one has signed in yet, so no token may travel with this request. The request for the
    // user's information in the next test does carry one.
    EXPECT_TRUE(check->headers.empty());
    Run(4);
    EXPECT_EQ(Scene(), "Login");
}

TEST_F(StartTest, ASavedSignInLeadsToTheMainMenu) {
    // The wallet choice lies in the preferences, apart from the sign-in in the secrets, and both
    // have to be restored. It must be there before the start reads it.
    game->preferences->values = {{"is_login_by_wallet", 1}, {"login_wallet_type", "TOKEN_POCKET"}};
    StartSignedIn();
    EXPECT_TRUE(App().IsLoginViaWallet);
    EXPECT_EQ(TNWeb3Wallet::Wallet, Wallet::TOKEN_POCKET);
    EXPECT_EQ(Read("m_textUserName"), "Ana");
    EXPECT_EQ(Read("m_textCoin"), "1250");
    EXPECT_EQ(App().GetTokenAmount("SEKO"), 3.5);
    EXPECT_EQ(game->http->Find("/user/information")->Header("Authorization"), "Bearer token-7");

    // Going to the login scene has to drop the saved sign-in. Plain Start puts none back, so a
    // sign-in left behind would show as the main menu here.
    App().ChangeScene("Login");
    Run(3);
    EXPECT_EQ(Scene(), "Login");
    Restart();
    Start();
    EXPECT_EQ(Scene(), "Login");
}

TEST_F(StartTest, ASavedSignInWithoutTokenIsNone) {
    // The user id alone doesn't make a sign-in: with an empty access token the record counts as
    // absent, and the start goes to the login screen.
    game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":""})";
    Start();
    EXPECT_EQ(Scene(), "Login");
}

TEST_F(StartTest, AnOldVersionGoesNoFurtherThanTheStore) {
    Answer("/app-version", R"({"data":{"url":"https://store.example/game","has_new_version":true}})");
    Start();
    EXPECT_EQ(Message(), "INFORMATION: Your version maybe out of date.\nPlease update and try again.");
    Press("m_btnOk");
    EXPECT_EQ(game->phone->opened, QStringList("https://store.example/game"));
    // Other starts reach the login screen within about four seconds, so still being on the splash
    // after ten shows that the button opened the store without letting the start go on.
    Run(10);
    EXPECT_EQ(Scene(), "SplashScene");
}

TEST_F(StartTest, ARefusedVersionCheckIsToldAndTriedAgain) {
    // The body is the same in all three rounds, so the status picks the text: 400 passes on the
    // server's own message, 404 gives a general one, and 502 speaks of the connection.
    for (const auto& [status, message] : {std::pair{400, "INFORMATION: Unknown version"},
                                          {404, "INFORMATION: Something went wrong.\nPlease try again."},
                                          {502, "Information: \nCheck your connection and try again."}}) {
        Restart();
        Refuse("/app-version", status, R"({"message":"Unknown version"})");
        Start();
        EXPECT_EQ(Message(), message);
        // One request so far: the game waits for the button instead of repeating the check behind
        // the message.
        EXPECT_EQ(game->http->Count("/app-version"), 1);
        // The usual answers must be back before the button is pressed, because the press sends the
        // check again.
        AnswerAsUsual();
        Press("m_btnOk");
        Run(3);
        EXPECT_EQ(Scene(), "Login") << status;
    }
}

TEST_F(StartTest, ASavedSignInThatIsRefusedForGoodLeadsToTheLoginScreen) {
    struct Case {
        int status;
        const char *body, *label, *text, *button;
    };
    // Each case names its own label and button, since a disabled account is shown in a window with
    // other element names than the rest. The texts are the game's own: "logged onto" from the
    // server becomes "logged into", and "Forbidden" becomes an expired session.
    for (const Case& each : {
             Case{401, R"({"message":"Your account is currently logged onto another device"})",
                  "m_txtContent", "Your account is currently logged into another device", "m_btnOk"},
             Case{401, R"({"message":"User account is disabled"})", "txtContent", "User account is disabled.",
                  "btnOk"},
             Case{403, R"({"message":"Forbidden"})", "m_txtContent",
                  "Your session has expired.\nPlease login again", "m_btnOk"},
         }) {
        SCOPED_TRACE(each.body);
        Restart();
        game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
        Refuse("/user/information", each.status, each.body);
        Start();
        EXPECT_EQ(Read(each.label), each.text);
        // The saved sign-in is gone before the button is pressed. Otherwise a player who closed
        // the game at this message would meet the same refusal at the next start.
        EXPECT_FALSE(game->secrets->values.contains("tn_login_info"));
        Press(each.button);
        Run(3);
        EXPECT_EQ(Scene(), "Login");
        EXPECT_EQ(Popup(), "");
    }
}

TEST_F(StartTest, APlayersRecordThatDoesntComeIsOfferedAgainAfterTheMessage) {
    const QString offer = "Information: Your data could not be loaded.\nPlease try again.";
    // A 403 is in this list too, although a 403 with the message "Forbidden" ends the sign-in in
    // the test above. The status alone therefore doesn't decide; with this body the sign-in is
    // kept and the record can be asked for again.
    for (int status : {403, 429, 502, 504}) {
        SCOPED_TRACE(status);
        Restart();
        game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
        Refuse("/user/information", status, R"({"code":7,"message":"Not now"})");
        Start();
        // The first press closes the message about the failure itself, and the offer to try again
        // follows it.
        Press("m_btnOk");
        EXPECT_EQ(Message(), offer);
        // Another message takes the place of the offer. Closing it has to bring the offer back, or
        // the player would be stuck on the splash with nothing to press.
        ShowMessage("News", "in its place");
        Press("m_btnOk");
        EXPECT_EQ(Message(), offer);
        AnswerAsUsual();
        Press("m_btnOk");
        Run(3);
        EXPECT_EQ(Scene(), "MainMenu");
        EXPECT_EQ(Popup(), "");
    }
}

TEST_F(StartTest, BundlesGetTheirVersionsFromTheVersionList) {
    // The two lists disagree on purpose: "armour" has version 3 here and 9 in the bundle list, and
    // 3 must win. "unlisted" has no entry here, so it counts as version 0 despite its 9.
    Answer(BundleVersions(), R"([{"file_name":"other","version":1},{"file_name":"armour","version":3}])");
    Answer("/assetbundles-for-nft-item",
           R"({"data":[{"file_name":"armour","url":"https://cdn.example/a.bundle","version":9},)"
           R"({"file_name":"unlisted","url":"https://cdn.example/a.bundle","version":9}]})");
    // The zero bytes are added as a QByteArray because a plain string would end at the first of
    // them.
    Answer("/a.bundle", "TROVENNA" + QByteArray(6, 0));
    Start(1);
    EXPECT_EQ(DLCManager::GetLocalHash("armour"), DLCManager::VersionToHash(3));
    EXPECT_EQ(DLCManager::GetLocalHash("unlisted"), DLCManager::VersionToHash(0));
}

TEST_F(StartTest, AServerThatFailsToListTheBundlesIsAskedAgain) {
    Refuse("/assetbundles-for-nft-item", 500);
    Start();
    Press("m_btnOk");
    Run(10);
    EXPECT_EQ(Popup(), "");
    // The player pressed once, for the first failure. The further requests come from the game
    // itself and leave no window open.
    EXPECT_GT(game->http->Count("/assetbundles-for-nft-item"), 1);
    // This entry has no version, and the bundle ends up stored under version 0.
    Answer("/assetbundles-for-nft-item",
           R"({"data":[{"file_name":"armour","url":"https://cdn.example/a.bundle"}]})");
    Answer("/a.bundle", "TROVENNA" + QByteArray(6, 0));
    App().ChangeScene("MainMenu");
    // A minute leaves time for the next repeated request and for the download after it.
    Run(60);
    EXPECT_EQ(DLCManager::GetLocalHash("armour"), DLCManager::VersionToHash(0));
}

TEST_F(StartTest, WhatTheGameAsksAgainByItselfIsNotHeard) {
    // Starting offline leaves the version check and the bundle list undone, so the game repeats
    // both later by itself. Those repeats are what the rounds below refuse.
    game->http->offline = true;
    Start();
    Press("m_btnOk");
    Run(3);
    game->http->offline = false;
    for (const auto& [status, body] : {std::pair{403, "<html>gateway</html>"},
                                       {403, R"({"message":"Forbidden"})"},
                                       {401, ""},
                                       {502, ""}}) {
        SCOPED_TRACE(status);
        for (const char* path : {"/app-version", "/assetbundles-for-nft-item"}) Refuse(path, status, body);
        // Emptied in each round, so that a window opened earlier, such as the offline message,
        // isn't counted here.
        game->log.clear();
        Run(30);
        // The log also shows a window that opened and closed again within the 30 seconds, which a
        // look at the current popup would miss.
        EXPECT_TRUE(game->log.filter("open window").isEmpty());
    }
    // While the version check keeps being refused, the live connection isn't even asked for. It
    // follows once the usual answers are back.
    EXPECT_EQ(game->http->Count("/stomp/info"), 0);
    AnswerAsUsual();
    App().ChangeScene("MainMenu");
    Run(150);
    EXPECT_GT(game->http->Count("/stomp/info"), 0);
    // The list has been answered by now, so the repeating must have stopped: another 150 seconds
    // may not add a single request.
    const int asked = game->http->Count("/assetbundles-for-nft-item");
    Run(150);
    EXPECT_EQ(game->http->Count("/assetbundles-for-nft-item"), asked);
}

TEST_F(StartTest, OnlyTheReleasedGameKeepsNoLog) {
    for (Mode mode : {Mode::DEV, Mode::STAGE, Mode::PROD}) {
        // The mode has to be set before Restart and Start, so that the new game begins with it.
        // DEV and STAGE then keep the line "heard", and PROD drops it.
        GameBuildConfig::mInstance->serverMode = mode;
        Restart();
        Start(0.1);
        Log::Line("heard");
        EXPECT_EQ(game->log.contains("heard"), mode != Mode::PROD);
    }
}

TEST_F(StartTest, WithoutConnectionTheLoginScreenComesAfterAMessage) {
    game->http->offline = true;
    Start();
    EXPECT_EQ(Message(), "Information: You're offline, please turn on the internet");
    Press("m_btnOk");
    Run(4);
    EXPECT_EQ(Scene(), "Login");
}

TEST_F(StartTest, AServerThatNeverAnswersLeavesAWayOn) {
    const QString offer = "Information: The server doesn't answer.\nPlease try again.";
    game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
    game->http->Never("/app-version");
    // The game waits at most 30 seconds for an answer, so 31 bring the offer. Pressing the button
    // sends a second request with a wait of its own.
    Start(31);
    EXPECT_EQ(Message(), offer);
    // Held here because Find gives the newer request once the button has been pressed.
    const auto first = game->http->Find("/app-version");
    Press("m_btnOk");
    Run(30);
    EXPECT_EQ(Message(), offer);
    first->Fail();  // nobody waits for it any more
    Run(1);
    EXPECT_EQ(Message(), offer);

    // The second request has run out of time as well, and its offer is on the screen. A late
    // answer to it still counts: it closes the message and the start goes on with the saved
    // sign-in.
    game->http->Find("/app-version")->Answer(200, R"({"data":{}})");
    Run(4);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_EQ(Popup(), "");
}

TEST_F(StartTest, WhatAnOfflineStartLeftOutIsDoneOnceThereIsAConnection) {
    Answer(BundleVersions(), R"([{"file_name":"armour","version":3}])");
    Answer("/assetbundles-for-nft-item",
           R"({"data":[{"file_name":"armour","url":"https://cdn.example/a.bundle"}]})");
    Answer("/app-version", R"({"data":{"url":"https://store.example/game","has_new_version":true}})");
    game->http->offline = true;
    Start();
    Press("m_btnOk");
    Run(20);
    ASSERT_EQ(Scene(), "Login");
    // Twenty seconds offline pass without a further message and without a try at the live
    // connection, both of which wait for the version check.
    EXPECT_EQ(game->http->Count("/stomp/info"), 0);
    EXPECT_EQ(Popup(), "");

    game->http->offline = false;
    // The download is held open, so that it can't finish before the update message has been looked
    // at. It is answered by hand further down.
    game->http->Never("/a.bundle");
    Run(40);
    EXPECT_EQ(Message(), "INFORMATION: Your version maybe out of date.\nPlease update and try again.");
    Press("m_btnOk");
    EXPECT_EQ(game->phone->opened, QStringList("https://store.example/game"));
    // The old version doesn't hold back the live connection, although a start that is online stops
    // at the same message.
    EXPECT_GT(game->http->Count("/stomp/info"), 0);
    game->http->Find("/a.bundle")->Answer(200, "TROVENNA" + QByteArray(6, 0));
    Run(1);
    EXPECT_EQ(DLCManager::GetLocalHash("armour"), DLCManager::VersionToHash(3));
}

/// A phone left alone on the splash, where the server says nothing.
TEST_F(StartTest, ALongStayAwayFromTheSplashEndsTheSignInOnce) {
    game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
    game->http->Never("/app-version");
    Start(0.3);
    // 481 seconds are one second more than eight minutes, long enough for the sign-in to expire
    // while the version check is still open.
    game->Background(481);
    // The answer comes after the return. Without the expiry it would carry the start on to the
    // main menu.
    game->http->Find("/app-version")->Answer(200, R"({"data":{}})");
    Run(5);
    EXPECT_EQ(Scene(), "Login");
    EXPECT_EQ(Message(), "Oops!: Your session has expired.\nPlease login again.");
    // The request to sign in again must be used up, or it would end the next sign-in too.
    EXPECT_FALSE(App().IsForceToLogIn);
}

TEST_F(StartTest, TheSavedSignInWaitsForTheKeyring) {
    game->secrets->isLocked = true;
    game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
    // A locked keyring isn't the same as no sign-in: the start stays on the splash instead of
    // going to the login screen. Once it is unlocked, the start goes on without a press.
    Start(20);
    EXPECT_EQ(Scene(), "SplashScene");
    game->secrets->isLocked = false;
    Run(4);
    EXPECT_EQ(Scene(), "MainMenu");
}

TEST_F(StartTest, AFullDiskIsToldOnce) {
    StartSignedIn();
    // Both stores report a failure before time moves on, and a single message covers them. The
    // third report, after the player has closed it, stays silent.
    game->preferences->failed.Dispatch();
    game->secrets->failed.Dispatch();
    Run(1);
    EXPECT_EQ(Message(),
              "INFORMATION: This device has no space left.\nYour sign-in and your settings can't be kept.");
    Press("m_btnOk");
    game->preferences->failed.Dispatch();
    Run(1);
    EXPECT_EQ(Popup(), "");
}

TEST_F(StartTest, BundlesAreAskedForAfterTenSecondsWithoutTheirVersions) {
    game->http->Never(BundleVersions());
    Start(9);
    EXPECT_EQ(game->http->Count("/assetbundles-for-nft-item"), 0);
    EXPECT_EQ(Scene(), "Login");  // doesn't wait for them
    // 9 and 1.5 seconds make 10.5, just past the ten-second limit after which the list is
    // requested without the versions.
    Run(1.5);
    const auto request = game->http->Find("/assetbundles-for-nft-item");
    ASSERT_TRUE(request);
    EXPECT_TRUE(request->address.endsWith("?os=Android"));
}

TEST_F(StartTest, TheMainMenuLeadsToTheSettingsWhereSoundIsTurnedOn) {
    StartSignedIn();
    Press("m_btnSetting");
    EXPECT_EQ(Popup(), "SettingsPopup");
    // Dragging stores the value at once; the popup needn't be closed for that.
    On<Slider>("m_sliderMusic").Drag(0.5);
    EXPECT_EQ(game->preferences->values["KeyMusic"].toDouble(), 0.5);

    // No push service has registered this device, so switching notifications on can't succeed.
    Toggle& notifications = On<Toggle>("m_btnNotification");
    notifications.Press();
    Run(1);
    EXPECT_FALSE(notifications.IsOn());
    notifications.Press();
    // Eleven seconds outlast the attempt to register. The toggle stays off throughout, and
    // afterwards it can be pressed again and a toast tells of the failure.
    Run(11);
    EXPECT_FALSE(notifications.IsOn());
    EXPECT_TRUE(notifications.IsInteractable());
    EXPECT_EQ(Toast(), "Notifications could not be switched on.\nPlease try again.");
}
