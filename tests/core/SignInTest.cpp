/*
 * Takes a player from the login screen to the main menu, by password or by wallet app, and checks
 * the points where either way can break off. The password is sent in one request; by wallet the
 * game fetches a message, opens the app through a link and reads the signed answer from the
 * clipboard before it sends the login. Both ways also fetch the player's record and ask whether to
 * sync the NFT collection. Turning to the form, going back or changing the scene gives up the
 * attempt in progress, so several tests deliver its answers late and expect no effect.
 */
#include "api/NetworkManager.h"
#include "core/TNWeb3Wallet.h"
#include "core/login/LoginSignals.h"
#include "engine/controls/Toggle.h"
#include "routes/SessionSignals.h"
#include "support/GameTest.h"

using namespace Trovenna;

namespace {

/// On the login screen, as on the first start.
struct SignInTest : GameTest {
    // With no stored sign-in, Start() ends on the login screen. The message "hello world" set here
    // is the one that a wallet's answer has to repeat.
    SignInTest() {
        Start();
        Answer("/auth/random-message", R"({"data":{"message":"hello world"}})");
        Answer("/auth/login", R"({"code":200,"data":{"user_id":8,"access_token":"token-8"}})");
    }

    // Also works with the form already open, so a test can call it again after a failure.
    void SignInByPassword(const QString& email, const QString& password) {
        if (On<Button>("m_btnLoginUsername").IsShown()) Press("m_btnLoginUsername");
        Type("m_inputEmail", email);
        Type("m_inputPassword", password);
        Press("m_btnLogin");
    }

    /// The wallet app comes to the front and leaves its answer.
    void SignInByWallet(const QString& answer) {
        On<Button>("m_btnLoginMetamask").Press();
        // Stays below the second or so after which the game takes the wallet app for missing.
        // Going to the background in time keeps that notice away.
        Run(0.5);
        game->Background(20);
        game->phone->clipboard = answer;
        Run(1);
    }
};

// The space at the end is part of the text, because Message() is compared as a whole.
const QString SyncQuestion =
    "WARNING: Your NFT collection might have been changed.\nDo you want to sync your NFT collection right now ? ";

}  // namespace

// Declining the sync sends no request for it. The second start uses the stored sign-in and reaches
// the menu without the form.
TEST_F(SignInTest, ByPasswordToTheMainMenuAndBackThereAfterARestart) {
    SignInByPassword("ana@example.com", "secret");
    const auto request = game->http->Find("/auth/mobile-login/present");
    EXPECT_EQ(request->method, "POST");
    EXPECT_EQ(request->body, R"({"username": "ana@example.com","password": "secret"})");
    EXPECT_EQ(request->Header("Authorization"), "");
    EXPECT_EQ(Message(), SyncQuestion);

    Press("m_btnCancel");
    Run(3);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_EQ(game->http->Count("/user/sync-horse"), 0);

    Restart();
    Start();
    EXPECT_EQ(Scene(), "MainMenu");
}

// The sync request is left unanswered, and the menu still opens within three seconds.
TEST_F(SignInTest, TheCollectionIsReadAnewWithoutWaitingForIt) {
    game->http->Never("/user/sync-horse");
    SignInByPassword("ana@example.com", "secret");
    Press("m_btnOk");
    Run(3);
    EXPECT_TRUE(game->http->Find("/user/sync-horse")->address.endsWith("?loginFlag=true"));
    EXPECT_EQ(Scene(), "MainMenu");
}

// One empty field is enough to stop the request. The login button stays locked while the notice is
// open, and OK unlocks it.
TEST_F(SignInTest, EmptyFieldsSendNothing) {
    SignInByPassword("", "secret");
    EXPECT_EQ(Message(), "INVALID ACCOUNT: Account or password incorect");
    EXPECT_EQ(game->http->Count("/auth/mobile-login/present"), 0);
    EXPECT_FALSE(On<Button>("m_btnLogin").IsInteractable());
    Press("m_btnOk");
    EXPECT_TRUE(On<Button>("m_btnLogin").IsInteractable());
}

TEST_F(SignInTest, AfterARefusalThePlayerTriesAgain) {
    Refuse("/auth/mobile-login/present", 400, R"({"message":"Wrong password"})");
    SignInByPassword("ana@example.com", "secret");
    EXPECT_EQ(Message(), "Information: Wrong password");
    Press("m_btnOk");

    AnswerAsUsual();
    // Nothing is typed in again: the refusal must have left the fields filled, or this press would
    // bring the notice about an invalid account.
    Press("m_btnLogin");
    EXPECT_EQ(Message(), SyncQuestion);
}

TEST_F(SignInTest, TheButtonWorksAgainAfterEveryKindOfEnd) {
    for (int status : {401, 402, 404, 422, 502}) {
        Refuse("/auth/mobile-login/present", status);
        SignInByPassword("ana@example.com", "secret");
        EXPECT_TRUE(On<Button>("m_btnLogin").IsInteractable()) << status;
        // 401 and 404 end without a notice from the request service, so the form has to speak up
        // with a toast. 402, 422 and 502 already bring the connection message, and a toast would
        // report the same failure twice.
        const bool isTold = status == 401 || status == 404;  // the others have a message of their own
        EXPECT_EQ(Toast(), isTold ? "Something went wrong.\nPlease try again." : "") << status;
        // Long enough for the toast to go, and for the 3 seconds between two notices to pass,
        // before the next status is tried.
        Run(8);
    }
    game->http->offline = true;
    SignInByPassword("ana@example.com", "secret");
    EXPECT_TRUE(On<Button>("m_btnLogin").IsInteractable());
}

// The password is accepted here and the sign-in fails one step later, at the player's record. The
// form has to be usable again all the same.
TEST_F(SignInTest, TheButtonWorksAgainWhenThePlayersRecordDoesntCome) {
    Refuse("/user/information", 502);
    SignInByPassword("ana@example.com", "secret");
    Press("m_btnCancel");  // the collection
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "");
    EXPECT_TRUE(On<Button>("m_btnLogin").IsInteractable());
}

// Ana's sign-in is accepted, but her record is held back while Bob signs in on the same form.
TEST_F(SignInTest, WhoSignsInAnewWhileTheMenuIsLoadingComesInAsThatPlayer) {
    game->http->Never("/user/information");
    game->http->Never("/user/sync-horse");
    SignInByPassword("ana@example.com", "secret");
    Press("m_btnOk");  // the collection
    const auto ana = game->http->Find("/user/information");
    game->http->Find("/user/sync-horse")->Fail();  // frees the form
    Run(1);
    Press("m_btnOk");

    Answer("/auth/mobile-login/present", R"({"code":200,"data":{"user_id":8,"access_token":"token-8"}})");
    SignInByPassword("bob@example.com", "secret");
    // Ana's record arrives after Bob's sign-in was accepted. Used now, it would open the menu
    // under her name.
    ana->Answer(200, R"({"code":200,"data":{"id":7,"name":"Ana"}})");
    Run(5);
    EXPECT_EQ(Scene(), "Login") << "the first sign-in has been given up";
    Answer("/user/information", R"({"code":200,"data":{"id":8,"name":"Bob"}})");
    Press("m_btnCancel");
    Run(4);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_EQ(App().UserInfomation.name, "Bob");
    // Later requests have to carry Bob's token too, not just show his name.
    EXPECT_EQ(game->http->Find("/user/user-items")->Header("Authorization"), "Bearer token-8");
}

// Status 200 alone isn't enough: without an access token the answer is told as a failure and
// nothing is stored.
TEST_F(SignInTest, AnAnswerWithoutTokenIsNoSignIn) {
    Answer("/auth/mobile-login/present", R"({"data":{}})");
    SignInByPassword("ana@example.com", "secret");
    EXPECT_EQ(Message(), "Information: Something went wrong.\nPlease try again.");
    EXPECT_FALSE(game->secrets->values.contains("tn_login_info"));
}

TEST_F(SignInTest, ThePasswordIsKeptOnlyWhenAskedFor) {
    On<Toggle>("m_rememberPassword").SetOn(true);
    SignInByPassword("ana@example.com", "secret");
    // The password must not lie among the plain preferences. It is kept in the secrets, where the
    // second start finds it.
    EXPECT_FALSE(game->preferences->values.values().contains("secret"));
    Restart();
    // With the sign-in still stored, the restart would go straight to the main menu and the form
    // couldn't be checked.
    game->secrets->Delete("tn_login_info");
    Start();
    EXPECT_EQ(On<InputField>("m_inputEmail").GetText(), "ana@example.com");
    EXPECT_EQ(On<InputField>("m_inputPassword").GetText(), "secret");
    EXPECT_TRUE(On<Toggle>("m_rememberPassword").IsOn());

    // Switching the toggle off takes effect with the next sign-in, which clears the password kept
    // before.
    On<Toggle>("m_rememberPassword").SetOn(false);
    SignInByPassword("ana@example.com", "secret");
    EXPECT_EQ(game->secrets->values["Password"], "");
}

TEST_F(SignInTest, ByWalletToTheMainMenu) {
    SignInByWallet("0xAna|hello world|signature");
    // The first six digits of a ten-digit time stand for 10,000 seconds: 1700001234 and 1700009999
    // both give 170000. The few seconds that pass before the link is opened therefore hardly ever
    // change the comparison.
    const QString now = QString::number(game->time->unixAtStart).left(6);
    const QString link = game->phone->opened.value(0);
    const NetworkManager& network = *NetworkManager::Instance();
    EXPECT_TRUE(link.startsWith(network.WalletLink() + network.MetamaskUrl() +
                                "?action=sign&data=hello%20world&current_time=" + now))
        << qPrintable(link);
    // The wallet's answer is split at the bars into address, message and signature.
    EXPECT_EQ(game->http->Find("/auth/login")->body,
              R"({"address": "0xAna","message": "hello world","sign": "signature","device_type": "MOBILE"})");

    EXPECT_EQ(Message(), SyncQuestion);
    Press("m_btnCancel");
    Run(3);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_EQ(App().UserAddress, "0xAna");

    Restart();
    Start();
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_TRUE(App().IsLoginViaWallet);
}

// A leading 400 marks a refusal, even with three parts as in "400|0xAna|refused". Texts with fewer
// parts aren't answers either, and the player isn't bothered with a popup about them.
TEST_F(SignInTest, ARefusedSignatureChangesNothing) {
    for (const char* answer : {"400|0xAna", "400|0xAna|refused", "0xAna|hello world", "whatever"}) {
        SignInByWallet(answer);
        EXPECT_EQ(game->http->Count("/auth/login"), 0) << answer;
        EXPECT_EQ(Popup(), "") << answer;
    }
}

// The clipboard may hold something private, so a text with three parts isn't enough. The samples
// fail in turn on a second part that isn't the requested message, on a missing address and on
// another message.
TEST_F(SignInTest, NothingElseThatIsCopiedLeavesTheDevice) {
    for (const char* copied :
         {"my|bank|password", "|hello world|signature", "0xAna|another message|signature"}) {
        SignInByWallet(copied);
        EXPECT_EQ(game->http->Count("/auth/login"), 0) << copied;
    }
    // The wallet was left without an answer: whatever comes later isn't one.
    game->phone->clipboard = "0xAna|hello world|signature";
    Run(1);
    EXPECT_EQ(game->http->Count("/auth/login"), 0);
}

// The first change of the clipboard isn't taken for the answer. The game goes on looking and finds
// the real one after it.
TEST_F(SignInTest, TheWalletsAnswerIsFoundBehindSomethingElseThatWasCopied) {
    game->phone->whenOpened = [this](const QString&) { game->phone->clipboard = "copied on the way"; };
    SignInByWallet("0xAna|hello world|signature");
    EXPECT_EQ(game->http->Count("/auth/login"), 1);
}

TEST_F(SignInTest, ASignInByWalletThatIsLeftChangesNothingAnyMore) {
    Answer("/user/information", R"({"data":{"id":8,"name":"Old"}})");
    game->http->Never("/auth/login");
    SignInByWallet("0xOld|hello world|signature");
    SignInByPassword("ana@example.com", "secret");
    // The wallet's login succeeds after the player has signed in by password. Its token must not
    // replace the stored one.
    game->http->Find("/auth/login")->Answer(200, R"({"data":{"user_id":8,"access_token":"token-8"}})");
    Run(1);
    EXPECT_FALSE(game->secrets->values["tn_login_info"].contains("token-8"));
    Press("m_btnCancel");  // the collection
    Run(3);
    EXPECT_EQ(Scene(), "MainMenu");
}

TEST_F(SignInTest, WhoTurnsToTheFormWhileTheWalletsRecordComesIsNotSignedInByWallet) {
    game->http->Never("/user/information");
    SignInByWallet("0xAna|hello world|signature");
    const auto record = game->http->Find("/user/information");
    // Stops the test here if no request was sent, since record is used below and must not be null.
    ASSERT_TRUE(record);
    Press("m_btnLoginUsername");
    record->Fail();
    // Even this signal, sent after the sign-in was given up, must not set it going again: the
    // record stays asked for once.
    Signals::Get<OnDailyAdOver>().Dispatch();
    Run(1);
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(game->http->Count("/user/information"), 1);
    Restart();
    Start();
    EXPECT_EQ(Scene(), "Login");
}

// While the secrets can't be read, the screen opens with an empty field instead of waiting for
// them. Once they are unlocked, the password and the toggle follow within 0.2 seconds.
TEST_F(SignInTest, ALockedKeyringHoldsNobodyUp) {
    game->secrets->values["Password"] = "kept";
    game->secrets->isLocked = true;
    App().ChangeScene("Login");
    Run(3);
    EXPECT_EQ(On<InputField>("m_inputPassword").GetText(), "");
    game->secrets->isLocked = false;
    Run(0.2);
    EXPECT_EQ(On<InputField>("m_inputPassword").GetText(), "kept");
    EXPECT_TRUE(On<Toggle>("m_rememberPassword").IsOn());
}

// Going back gives up the open request, so even a successful answer stores no token and opens no
// question.
TEST_F(SignInTest, WhoLeavesTheFormIsNotSignedInByPassword) {
    game->http->Never("/auth/mobile-login/present");
    SignInByPassword("ana@example.com", "secret");
    Press("m_btnBack");
    game->http->Find("/auth/mobile-login/present")
        ->Answer(200, R"({"data":{"user_id":7,"access_token":"t-7"}})");
    Run(1);
    EXPECT_EQ(Popup(), "");
    EXPECT_FALSE(game->secrets->values["tn_login_info"].contains("t-7"));
}

// Breaks the wallet's way at its three requests in turn. A 400 or 500 with a message passes on the
// server's words, while a 404, an empty 401 or a 200 without the expected data gives the general
// text.
TEST_F(SignInTest, EveryStepThatFailsIsToldAndLeavesTheWayOpen) {
    const QString general = "Something went wrong.\nPlease try again.";
    const struct {
        const char* step;
        int status;
        const char* body;
        QString toast;
    } cases[] = {{"/auth/random-message", 500, R"({"message":"No message"})", "No message"},
                 {"/auth/random-message", 404, "", general},
                 {"/auth/random-message", 200, R"({"data":{}})", general},
                 {"/auth/login", 401, "", general},
                 {"/user/information", 400, R"({"message":"No user"})", "No user"},
                 {"/user/information", 404, "", general}};
    for (const auto& [step, status, body, toast] : cases) {
        SCOPED_TRACE(QString("%1 %2").arg(step).arg(status).toStdString());
        Refuse(step, status, body);
        // The message to sign is fetched before the wallet opens, so pressing the button is enough
        // to fail there. The later steps need the wallet's answer first.
        if (step == QString("/auth/random-message"))
            Press("m_btnLoginMetamask");
        else
            SignInByWallet("0xAna|hello world|signature");
        EXPECT_EQ(Toast(), toast);
        Run(8);
        // Puts the broken step right again, so that the next row fails at its own step and not at
        // this one.
        AnswerAsUsual();
        Answer("/auth/random-message", R"({"data":{"message":"hello world"}})");
        Answer("/auth/login", R"({"code":200,"data":{"user_id":8,"access_token":"token-8"}})");
    }
    // After these failures on the same screen, a sign-in must still get through to the question
    // about the collection.
    SignInByWallet("0xAna|hello world|signature");
    EXPECT_EQ(Message(), SyncQuestion);
}

TEST_F(SignInTest, WithoutWalletAppThePlayerIsSentToTheStore) {
    On<Button>("m_btnLoginTokenPocket").Press();
    // Nothing is shown 0.95 seconds after the press, and by 1.15 seconds the message is there: a
    // wallet app has about one second to come to the front.
    Run(0.95);
    EXPECT_EQ(Popup(), "");
    Run(0.2);
    EXPECT_EQ(Message(), "Information: Please install TokenPocket first.");
    Press("m_btnOk");
    EXPECT_TRUE(game->phone->opened.last().startsWith("market://"));

    game->phone->clipboard = "0xAna|hello world|signature";  // nobody waits for it any more
    Run(1);
    EXPECT_EQ(game->http->Count("/auth/login"), 0);
}

// The question about quitting is already open when the store's message arrives. It steps aside and
// returns once the message is closed.
TEST_F(SignInTest, TheStoresMessageLetsAnOpenQuestionComeBack) {
    On<Button>("m_btnLoginMetamask").Press();
    Run(0.5);
    On<Button>("m_btnClose").Press();
    Run(1);
    EXPECT_EQ(Message(), "Information: Please install MetaMask first.");
    Press("m_btnOk");
    EXPECT_EQ(Message(), "Information: Do you want to quit game?");
}

TEST_F(SignInTest, WhoTurnsToTheFormIsNotSentToTheStore) {
    On<Button>("m_btnLoginMetamask").Press();
    Run(0.5);
    SignInByPassword("", "");
    // Passes the moment at which the missing wallet would be reported. The form's own notice must
    // still be the one on show.
    Run(2);
    EXPECT_EQ(Message(), "INVALID ACCOUNT: Account or password incorect");
    Press("m_btnOk");
    EXPECT_TRUE(On<Button>("m_btnLogin").IsInteractable());
}

// first_web_login in the record brings up the partner form after the question about the
// collection. Its errors appear inside the form, first for empty fields, then with the server's
// reason, then with the general text, and the player stays on the login screen until the
// connection succeeds.
TEST_F(SignInTest, ANewWalletIsAskedForItsPartnerAccount) {
    Answer("/user/information", R"({"data":{"id":8,"name":"New","first_web_login":true}})");
    SignInByWallet("0xNew|hello world|signature");
    Press("m_btnCancel");  // the collection
    EXPECT_EQ(Popup(), "ConnectVRXPopup");

    Press("btnConnect");
    EXPECT_EQ(Read("txtError"), "Username or password cannot be empty");
    Refuse("/user/connect-vrx", 400, R"({"message":"No such account"})");
    Type("inputEmail", "new@example.com");
    Type("inputPassword", "secret");
    Press("btnConnect");
    EXPECT_EQ(Read("txtError"), "No such account");
    Refuse("/user/connect-vrx", 404);
    Press("btnConnect");
    EXPECT_EQ(Read("txtError"), "Something went wrong.\nPlease try again.");
    EXPECT_EQ(Scene(), "Login");

    Answer("/user/connect-vrx", R"({"code":200})");
    Press("btnConnect");
    Run(3);
    EXPECT_EQ(Scene(), "MainMenu");
    EXPECT_EQ(Popup(), "");
}

TEST_F(SignInTest, ThePartnerFormOutlastsAFailureButALateAnswerSignsNobodyIn) {
    Answer("/user/information", R"({"data":{"id":8,"name":"New","first_web_login":true}})");
    SignInByWallet("0xNew|hello world|signature");
    Press("m_btnCancel");  // the collection
    Type("inputEmail", "new@example.com");
    Type("inputPassword", "secret");
    Press("btnConnect");
    game->http->Find("/user/connect-vrx")->Answer(502);
    Run(1);
    Press("m_btnOk");
    // The connection notice has covered the form, not replaced it: what was typed is still there
    // for another try.
    EXPECT_EQ(On<InputField>("inputPassword").GetText(), "secret");

    Press("btnConnect");
    // The second request is still open when the screen is left. Its success must not open the main
    // menu for a player who is back at Login.
    App().ChangeScene("Login");
    Run(3);
    game->http->Find("/user/connect-vrx")->Answer(200);
    Run(4);
    EXPECT_EQ(Scene(), "Login");
}

// Cancel keeps the game running, and the close button asks again the next time.
TEST_F(SignInTest, ClosingAsksBeforeTheGameQuits) {
    Press("m_btnClose");
    EXPECT_EQ(Message(), "Information: Do you want to quit game?");
    Press("m_btnCancel");
    EXPECT_FALSE(game->phone->hasQuit);
    Press("m_btnClose");
    Press("m_btnOk");
    EXPECT_TRUE(game->phone->hasQuit);
}

// The link to the wallet needs the message from the server. If that arrives after the player has
// turned to the form, it must not send them to another app, nor may the store's notice follow.
TEST_F(SignInTest, TheWalletIsNotOpenedOnceThePlayerHasTurnedToTheForm) {
    game->http->Never("/auth/random-message");
    Press("m_btnLoginMetamask");
    Press("m_btnLoginUsername");
    game->http->Find("/auth/random-message")->Answer(200, R"({"data":{"message":"late"}})");
    Run(2);
    EXPECT_TRUE(game->phone->opened.isEmpty());
    EXPECT_EQ(Popup(), "");
}

TEST_F(SignInTest, ThePanelsForACodeBeginEmptyAndLeadBack) {
    // The first panel comes a second time at the end, after an address was typed into it. The
    // notice about an incorrect account then shows that its field has been emptied.
    const std::initializer_list<Signal<QString>*> signals{&Signals::Get<OnShowMenuFogotApp>(),
                                                          &Signals::Get<OnShowMenuRegisApp>(),
                                                          &Signals::Get<OnShowMenuFogotApp>()};
    for (Signal<QString>* show : signals) {
        show->Dispatch(ScreenIds::LoginAppPanel);
        Run(1);
        // On() throws when it finds no such control, so this means that the login buttons are out
        // of reach while the panel is open. After the way back the two checks are reversed.
        EXPECT_ANY_THROW(On<Button>("m_btnLoginMetamask"));
        Press("m_btnSendCode");
        EXPECT_EQ(Message(), "INVALID EMAIL: Account incorect");
        Press("m_btnOk");
        Type("m_inputEmail", "ana@example.com");
        Press("m_btnSendCode");
        EXPECT_EQ(Popup(), "");

        Press("m_btnBackToLogin");
        EXPECT_NO_THROW(On<Button>("m_btnLoginMetamask"));
        EXPECT_ANY_THROW(On<Button>("m_btnSendCode"));
    }
}
