/*
 * Drives the game's scenes against a running server, from the splash scene through the login into
 * the main menu and back out. SetUp leaves the game at Login, from where a test signs in by
 * password or wallet, and EnterMainMenu then gets past the offer to sync the collection. Waiting
 * goes through PlayUntil, which steps game and server by the same frame, so a helper that returns
 * false has run out of game time.
 */
#include "app/GameScenes.h"
#include "core/GameApp.h"
#include "engine/controls/Toggle.h"
#include "journeys/ServedGame.h"
#include "support/Player.h"

using namespace Trovenna;

namespace {

/// From the game's start into the main menu and out again, with the real server at the other end.
struct SignInJourney : ServedGame, Player {
    void SetUp() override {
        DefineScenes(game.world.scenes);
        game.world.scenes.Load("SplashScene");
        ASSERT_TRUE(ArrivesAt("Login"));
    }

    // PlayUntil's default of 120 seconds makes about 7200 frames of 1/60, so a scene that never
    // comes costs several real seconds.
    bool ArrivesAt(const QString& scene) {
        return PlayUntil([&] { return Scene() == scene; });
    }
    bool ReadsMessage(const QString& part) {
        return PlayUntil([&] { return Message().contains(part); });
    }

    void SignInByPassword(const QString& password = server::SampleData::Password) {
        // Pressed just while it's shown, so that this can be called again after a wrong password.
        if (On<Button>("m_btnLoginUsername").IsShown()) Press("m_btnLoginUsername");
        Type("m_inputEmail", server::SampleData::Email);
        Type("m_inputPassword", password);
        Press("m_btnLogin");
    }
    void EnterMainMenu() {
        ASSERT_TRUE(ReadsMessage("sync your NFT collection"));
        Press("m_btnCancel");
        ASSERT_TRUE(ArrivesAt("MainMenu"));
        // The tests read the menu's labels right after this, without waiting.
        Play(2);
    }

    QString AddressOf(const QString& email) { return State().accounts.FindByEmail(email)->address; }
};

}  // namespace

TEST_F(SignInJourney, ByPasswordAfterAWrongOne) {
    SignInByPassword("guess");
    ASSERT_TRUE(ReadsMessage("Information: "));
    Press("m_btnOk");
    SignInByPassword();
    EnterMainMenu();
    EXPECT_TRUE(Read("m_textUserName").endsWith("Ana"));
    EXPECT_EQ(Read("m_textCoin"), "1500");
    EXPECT_EQ(GameApp::Instance()->GetTokenAmount("SEKO"), 240);
}

TEST_F(SignInJourney, ByWalletAfterARefusal) {
    const QString address = AddressOf(server::SampleData::Email);
    Press("m_btnLoginMetamask");
    DecideInWallet(address, "refuse");
    // Gives the game time to take in the refusal; no popup may be left over the button that is
    // pressed next.
    Play(1);
    EXPECT_EQ(Popup(), "");

    Press("m_btnLoginMetamask");
    DecideInWallet(address, "approve");
    EnterMainMenu();
    EXPECT_TRUE(Read("m_textUserName").endsWith("Ana"));
    EXPECT_EQ(GameApp::Instance()->UserAddress, address);
}

// EnterMainMenu doesn't fit here, since declining the sync leads to the linking popup first.
TEST_F(SignInJourney, AWalletWithoutPartnerAccountLinksOne) {
    Press("m_btnLoginMetamask");
    DecideInWallet(AddressOf("nari@trovenna.example"), "approve");
    ASSERT_TRUE(ReadsMessage("sync your NFT collection"));
    Press("m_btnCancel");
    ASSERT_TRUE(PlayUntil([] { return Popup() == "ConnectVRXPopup"; }));
    Type("inputEmail", "nari@trovenna.example");
    Type("inputPassword", server::SampleData::Password);
    Press("btnConnect");
    EXPECT_TRUE(ArrivesAt("MainMenu"));
}

TEST_F(SignInJourney, TheSignInEndsByAnotherDeviceAndByTime) {
    SignInByPassword();
    EnterMainMenu();
    SignIn();  // elsewhere
    // A request of the game's own, so that it meets the session that has ended.
    GameApp::Instance()->LoadUserResource(false);
    ASSERT_TRUE(PlayUntil([] { return On<Text>("txtContent").GetText().contains("another device"); }));
    Press("btnOk");
    ASSERT_TRUE(ArrivesAt("Login"));
    Play(2);

    SignInByPassword();
    EnterMainMenu();
    Order("/sessions/expire", R"({"email": "ana@trovenna.example"})");
    GameApp::Instance()->LoadUserResource(false);
    ASSERT_TRUE(ReadsMessage("Oops!: Your session has expired."));
    Press("m_btnOk");
    EXPECT_TRUE(ArrivesAt("Login"));
}

TEST_F(SignInJourney, MaintenanceClosesTheGame) {
    Order("/maintenance", R"({"on": true})");
    SignInByPassword();
    ASSERT_TRUE(ReadsMessage("Maintenance Notice"));
    Press("m_btnOk");
    EXPECT_TRUE(game.phone->hasQuit);
}
