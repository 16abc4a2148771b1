/*
 * Plays through a signed-in session: how it ends, how balances are kept up to date, and how one
 * scene gives way to the next. Many tests turn on late answers: they hold a request open with
 * Never, move the game on by signing in anew or changing the scene, and then answer it by hand.
 * What arrives for a state that has been left must change neither the scene nor the stored sign-in
 * nor the player's data. Stored secrets outlive Restart, so the next Start shows whether a sign-in
 * was kept.
 */
#include "api/WebRequestManager.h"
#include "core/Messages.h"
#include "core/OtherLoginPopup.h"
#include "support/GameTest.h"
#include "ui/FadeAnimation.h"

using namespace Trovenna;

namespace {

/// In the main menu, signed in.
struct SessionTest : GameTest {
    void SetUp() override {
        // A scene that builds nothing, so a change to it can be watched without content of its own
        // getting in the way.
        game->world.scenes.Define("Elsewhere", [](engine::Scene&) {});
        StartSignedIn();
    }
};

}  // namespace

// Eight minutes are 480 seconds, and the limit itself still counts as inside: 480 keeps the player
// in the menu, 481 leads to Login.
TEST_F(SessionTest, EightMinutesInTheBackgroundEndTheSignIn) {
    game->Background(480);
    Run(4);
    EXPECT_EQ(Scene(), "MainMenu");
    game->Background(481);
    Run(4);
    EXPECT_EQ(Scene(), "Login");
    EXPECT_EQ(Message(), "Oops!: Your session has expired.\nPlease login again.");
}

// Two requests are refused within the same second and lead to one notice. The stored sign-in is
// already erased while the notice is open, so it doesn't depend on the player pressing OK.
TEST_F(SessionTest, ARefusedTokenGivesOneNoticeForSeveralRequests) {
    Refuse("/user/user-items", 403, R"({"code":403,"message":"Forbidden"})");
    Refuse("/user/user-tokens", 403, R"({"code":403,"message":"Forbidden"})");
    App().LoadUserResource(false);
    App().GetUserToken();
    Run(1);
    EXPECT_EQ(Message(), "Oops!: Your session has expired.\nPlease login again");
    EXPECT_FALSE(game->secrets->values.contains("tn_login_info"));
    Press("m_btnOk");
    Run(3);
    EXPECT_EQ(Scene(), "Login");
    EXPECT_EQ(Popup(), "");
}

// Counted from the first notice, the second comes after 1 + 1.8 = 2.8 seconds and is dropped, the
// third after 3.8 seconds and is shown. The dropped one doesn't start the three seconds afresh, or
// the third, just 1 second after it, would be dropped too.
TEST_F(SessionTest, ASecondNoticeComesNoSoonerThanAfterThreeSeconds) {
    for (const auto& [pause, popup] : {std::pair{0.0, "MessegerPopup"}, {1.8, ""}, {0.0, "MessegerPopup"}}) {
        Run(pause);
        GameApp::NoticeUserNeedToReLogin(true, 403);
        Run(1);
        EXPECT_EQ(Popup(), popup);
        UIFrameManager::Instance()->CloseAllWindow();
    }
}

TEST_F(SessionTest, AnotherDeviceTakesOver) {
    App().ChangeScene("Login");
    Run(3);
    Press("m_btnLoginUsername");
    Type("m_inputEmail", "ana@example.com");
    Type("m_inputPassword", "secret");
    Press("m_btnLogin");
    Press("m_btnCancel");
    Run(3);
    ASSERT_EQ(Scene(), "MainMenu");

    // The request that finds out covers the screen; the notice must not lie below that cover.
    Refuse("/user/information", 401, R"({"message":"Your account is currently logged onto another device"})");
    App().ChangeScene("MainMenu");
    Run(1);
    EXPECT_EQ(Read("txtContent"), "Your account is currently logged onto another device");
    EXPECT_FALSE(FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking());
    Press("btnOk");
    Run(3);
    EXPECT_EQ(Scene(), "Login");
    // The new start reads what was stored, so landing on Login shows that the sign-in was
    // forgotten.
    Restart();
    Start();
    EXPECT_EQ(Scene(), "Login");
}

// The first reading, made with false, updates the display without a word. The second, made with
// true, finds 1100 where 1200 was and says so.
TEST_F(SessionTest, ChangedBalancesAreAnnounced) {
    Answer("/user/user-items", R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":1200}]}})");
    App().LoadUserResource(false);
    Run(0.5);
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(Read("m_textCoin"), "1200");

    Answer(
        "/user/user-items",
        R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":1100},{"item_type":"TALIN_NEW","amount":1}]}})");
    App().LoadUserResource(true);
    Run(0.5);
    EXPECT_EQ(Message(), "Your balance has changed.\nPlease check all your transactions.");
    // A kind of resource that the server doesn't list counts as 0.
    EXPECT_EQ(App().GetResourcesAmount("SEKO"), 0);
}

// What was read for the earlier player must not serve as the basis for comparison, or Ben's 5
// would be taken for a change of balance.
TEST_F(SessionTest, AnotherPlayersBalancesAreNoChange) {
    App().ChangeScene("Login");
    Run(3);
    // These answers are set before the form is sent, because the record and the balances are asked
    // for in the course of the sign-in.
    Answer("/auth/mobile-login/present", R"({"data":{"user_id":8,"access_token":"token-8"}})");
    Answer("/user/information", R"({"data":{"id":8,"name":"Ben"}})");
    Answer("/user/user-items", R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":5}]}})");
    Press("m_btnLoginUsername");
    Type("m_inputEmail", "ben@example.com");
    Type("m_inputPassword", "secret");
    Press("m_btnLogin");
    Press("m_btnCancel");
    Run(1);
    EXPECT_EQ(Toast(), "");
    EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), 5);
}

// The game repeats a failed reading by itself, whether the server refused it, couldn't be reached
// or left it without an answer.
TEST_F(SessionTest, BalancesAreAskedForUntilTheyAreThere) {
    // 35 seconds leave room for the next try, whose pause may have grown by then. exchange()
    // empties UserTokens, so a later call can't succeed on the 9 that this one read.
    const auto isRead = [this] {
        Answer("/user/user-tokens", R"({"data":{"tokens":[{"token_type":"SEKO","amount":9}]}})");
        Run(35);
        return std::exchange(App().UserTokens, {}).value(0).amount == 9;
    };
    // Earlier requests for the same path are in the count as well, so the difference is what
    // matters.
    const int before = game->http->Count("/user/user-tokens");
    Refuse("/user/user-tokens", 500);
    App().GetUserToken();
    Run(62);
    EXPECT_EQ(game->http->Count("/user/user-tokens") - before, 7) << "the pauses grow";
    EXPECT_TRUE(isRead());

    game->http->offline = true;
    App().GetUserToken();
    Run(60);
    EXPECT_EQ(Popup(), "") << "the game asks by itself";
    game->http->offline = false;
    EXPECT_TRUE(isRead()) << "after an outage";

    game->http->Never("/user/user-tokens");
    App().GetUserToken();
    Run(20);
    EXPECT_TRUE(isRead()) << "after an answer that is late";
}

// After the refusal a repetition is due, and leaving for Login has to cancel it. The count is
// taken after the change, so the minute that follows must add nothing.
TEST_F(SessionTest, WhoHasSignedOutIsNotAskedFor) {
    Refuse("/user/user-tokens", 500);
    App().GetUserToken();
    Run(1.5);
    App().ChangeScene("Login");
    const int before = game->http->Count("/user/user-tokens");
    Run(60);
    EXPECT_EQ(game->http->Count("/user/user-tokens"), before);
}

// Scenes

TEST_F(SessionTest, ASceneIsLoadedBehindAProgressBarForOverASecond) {
    App().ChangeScene("Elsewhere");
    // Timeline from the change: at 1 second the bar reads 90 % and the old scene is still there,
    // at 1.4 it reads 100 %, by 1.8 the new scene is active, and by 2.8 the cover is fully
    // transparent.
    Run(1);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_EQ(FadeAnimation::Instance()->Owner().GetPlacement().Alpha(), 1);
    EXPECT_EQ(Read("m_textPercent"), "90 %");
    Run(0.4);
    EXPECT_EQ(Read("m_textPercent"), "100 %");
    Run(0.4);
    EXPECT_EQ(Scene(), "Elsewhere");
    Run(1);
    EXPECT_EQ(FadeAnimation::Instance()->Owner().GetPlacement().Alpha(), 0);
}

// Unlike the cover of a mere request, that of a scene change isn't lifted by a message. It still
// blocks 1.5 seconds after the change, and the message is read once the new scene is open.
TEST_F(SessionTest, AMessageWaitsBehindTheProgressBarForTheNextScene) {
    const auto isCovered = [] { return FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking(); };
    App().ChangeScene("Elsewhere");
    Run(1);
    ShowMessage("News", "meanwhile");
    Run(0.5);
    EXPECT_TRUE(isCovered());
    Run(3);
    EXPECT_EQ(Scene(), "Elsewhere");
    EXPECT_FALSE(isCovered());
    EXPECT_EQ(Message(), "News: meanwhile");
}

TEST_F(SessionTest, EveryChangeSetsTheClockAndOnlyTheRaceDropsQueuedWork) {
    for (const QString scene : {"Elsewhere", "MainMenu", "Game"}) {
        // The queued job refers to this variable, so it has to run or be dropped within its own
        // round.
        bool hasRun = false;
        game->world.mainThread.Add([&] { hasRun = true; });
        const int before = game->http->Count("/currentTime");
        App().ChangeScene(scene);
        // Checked before time moves on, so ChangeScene itself must send the request for the time.
        EXPECT_EQ(game->http->Count("/currentTime"), before + 1) << qPrintable(scene);
        Run(4);
        // Of these three scenes, "Game" is the one whose change discards work that was queued
        // before it.
        EXPECT_EQ(hasRun, scene != "Game") << qPrintable(scene);
    }
}

// Two more changes arrive half a second into the first one. The long wait at the end gives a
// change that was replaced enough time to come through by mistake.
TEST_F(SessionTest, TheLastOfSeveralChangesWins) {
    App().ChangeScene("Elsewhere");
    Run(0.5);
    App().ChangeScene("Login");
    App().ChangeScene("Game");
    Run(4);
    EXPECT_EQ(Scene(), "Game");
    EXPECT_EQ(FadeAnimation::Instance()->Owner().GetPlacement().Alpha(), 0);
    Run(30);
    EXPECT_EQ(Scene(), "Game");
}

// The answer holds a complete record, so neither status nor content is a reason to drop it. What
// counts is that the change which asked for it has been replaced.
TEST_F(SessionTest, ALateAnswerOfAnEarlierChangeIsDropped) {
    game->http->Never("/user/information");
    App().ChangeScene("MainMenu");
    Run(0.5);
    App().ChangeScene("Login");
    Run(3);
    game->http->Find("/user/information")->Answer(200, R"({"data":{"id":9,"name":"Old"}})");
    Run(3);
    EXPECT_EQ(Scene(), "Login");
    EXPECT_NE(App().UserInfomation.name, "Old");
}

TEST_F(SessionTest, WithoutThePlayersRecordTheMainMenuIsOfferedAgain) {
    // The change begins outside the main menu, so ending there shows that the second attempt
    // worked.
    App().ChangeScene("Elsewhere");
    Run(4);
    Refuse("/user/information", 500);
    const int before = game->http->Count("/user/information");
    App().ChangeScene("MainMenu");
    // Within these 18 seconds the record is asked for five times before the game gives up and
    // offers another attempt.
    Run(18);
    EXPECT_EQ(game->http->Count("/user/information") - before, 5);
    EXPECT_EQ(Message(), "Information: Your data could not be loaded.\nPlease try again.");
    // The server has to work again before OK is pressed, because OK starts the new attempt.
    AnswerAsUsual();
    Press("m_btnOk");
    Run(3);
    EXPECT_EQ(Scene(), "MainMenu");
}

// A 200 with an empty data object counts as no record and ends in the same offer as a server that
// stays silent.
TEST_F(SessionTest, APlayersRecordThatNeverComesOrIsEmptyLeavesAWayOut) {
    for (const bool isEmpty : {false, true}) {
        Restart();
        // Put in place by hand after Restart, so that Start heads for the main menu instead of the
        // login screen.
        game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
        isEmpty ? Answer("/user/information", R"({"code":200,"data":{}})")
                : game->http->Never("/user/information");
        Start(33);
        EXPECT_EQ(Message(), "Information: Your data could not be loaded.\nPlease try again.");
        AnswerAsUsual();
        Press("m_btnOk");
        Run(3);
        EXPECT_EQ(Scene(), "MainMenu");
    }
}

// The offer to try again doesn't abandon the open request. Its answer after 40 seconds still opens
// the main menu and takes the offer down.
TEST_F(SessionTest, APlayersRecordThatTakesLongIsStillTaken) {
    Restart();
    game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
    game->http->Never("/user/information");
    Start(40);
    EXPECT_EQ(Message(), "Information: Your data could not be loaded.\nPlease try again.");
    game->http->Find("/user/information")->Answer(200, R"({"data":{"id":7,"name":"Slow"}})");
    Run(4);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_EQ(App().UserInfomation.name, "Slow");
    EXPECT_EQ(Popup(), "");
}

// The open request fails after the offer has come up. The offline message then leads to Login,
// where the older offer must not reappear.
TEST_F(SessionTest, TheLoginScreenKeepsNoOfferOfTheSignInBefore) {
    Restart();
    game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
    game->http->Never("/user/information");
    Start(40);
    game->http->Find("/user/information")->Fail();  // out of time
    Run(1);
    EXPECT_EQ(Message(), "Information: You're offline, please turn on the internet");
    Press("m_btnOk");
    Run(4);
    EXPECT_EQ(Scene(), "Login");
    EXPECT_EQ(Popup(), "");
}

// A refusal concerns the sign-in that the request was sent with. Here it arrives when the player
// has signed in anew, and it must neither open a notice nor erase the new sign-in.
TEST_F(SessionTest, ALateRefusalOfTheLastSignInLeavesTheNewOneAlone) {
    for (const auto& [status, body] :
         {std::pair{401, R"({"message":"Your account is currently logged onto another device"})"},
          {403, R"({"code":403,"message":"Forbidden"})"}}) {
        game->http->Never("/user/user-items");
        App().LoadUserResource(false);
        // Held on to here, because the new sign-in asks for the same path and Find() would then
        // give that newer request.
        const auto late = game->http->Find("/user/user-items");
        App().ChangeScene("Login");
        Run(3);
        // Takes back Never, so that the requests of the new sign-in are answered.
        AnswerAsUsual();
        // The joined text gives the token "new-401" in the first round and "new-403" in the
        // second, so the new sign-in differs from the one before it both times.
        Answer("/auth/mobile-login/present",
               R"({"data":{"user_id":7,"access_token":"new-)" + QByteArray::number(status) + "\"}}");
        Press("m_btnLoginUsername");
        Type("m_inputEmail", "ana@example.com");
        Type("m_inputPassword", "secret");
        Press("m_btnLogin");
        Press("m_btnCancel");
        Run(3);
        late->Answer(status, body);
        Run(1);
        EXPECT_EQ(Popup(), "") << status;
        EXPECT_FALSE(OtherLoginPopup::Instance()->IsShown()) << status;
        EXPECT_TRUE(game->secrets->values.contains("tn_login_info")) << status;
    }
}

// Answers can overtake one another; the order of asking decides, not the order of arrival.
TEST_F(SessionTest, AnOlderBalanceNeverReplacesANewerOne) {
    const auto readTwice = [this](const QString& path, const auto& read, const QByteArray& older,
                                  const QByteArray& newer) {
        game->http->Never(path);
        read();
        const auto first = game->http->Find(path);
        read();
        game->http->Find(path)->Answer(200, newer);
        // The older request is answered last. Its amount is also the larger one, 1250 against 900
        // and 3.5 against 2, so keeping the highest value wouldn't pass either.
        first->Answer(200, older);
        Run(0.5);
    };
    readTwice(
        "/user/user-items", [this] { App().LoadUserResource(false); },
        R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":1250}]}})",
        R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":900}]}})");
    EXPECT_EQ(Read("m_textCoin"), "900");
    readTwice(
        "/user/user-tokens", [this] { App().GetUserToken(); },
        R"({"data":{"tokens":[{"token_type":"SEKO","amount":3.5}]}})",
        R"({"data":{"tokens":[{"token_type":"SEKO","amount":2}]}})");
    EXPECT_EQ(App().GetTokenAmount("SEKO"), 2);
}

// A stored sign-in that the server no longer accepts ends in a popup, and declining it leads to
// Login rather than leaving the player stuck at the start.
TEST_F(SessionTest, ARejectedTokenAtTheStartLeadsToTheLoginScreen) {
    Restart();
    game->secrets->values["tn_login_info"] = R"({"user_id":7,"access_token":"token-7"})";
    Refuse("/user/information", 401, R"({"message":"Unauthorized"})");
    Start();
    EXPECT_EQ(Popup(), "MessegerPopup");
    Press("m_btnCancel");
    Run(3);
    EXPECT_EQ(Scene(), "Login");
}

// Loading twice in a row, and again in the second round while the view is already there, must add
// one scene in total.
TEST_F(SessionTest, TheBroadcastViewComesAndGoesBesideTheMenu) {
    Run(3);
    App().UnloadGameStream();  // the home panel has loaded it
    Run(1);
    // Counted with the view unloaded, so that one scene more means the view itself.
    const auto scenes = game->world.scenes.All().size();
    for (int time = 0; time < 2; ++time) {
        App().LoadGameStream();
        App().LoadGameStream();
        Run(3);
        EXPECT_EQ(game->world.scenes.All().size(), scenes + 1);
    }
    EXPECT_EQ(game->world.scenes.Active().Name(), "GameStreaming");
    EXPECT_FALSE(game->world.scenes.IsLoaded("LoadingStreaming"));
    App().UnloadGameStream();
    Run(1);
    EXPECT_EQ(game->world.scenes.Active().Name(), "MainMenu");

    // Unloading during the load has to stop what hasn't arrived yet, or the view would turn up
    // after it was dismissed.
    App().LoadGameStream();
    Run(0.5);
    App().UnloadGameStream();  // while it is still loading
    Run(3);
    EXPECT_EQ(game->world.scenes.Active().Name(), "MainMenu");
    EXPECT_FALSE(game->world.scenes.IsLoaded("GameStreaming"));
    EXPECT_FALSE(game->world.scenes.IsLoaded("LoadingStreaming"));
}
