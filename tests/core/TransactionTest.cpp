/*
 * Checks how the game follows a blockchain transaction by asking the server for its state, and how
 * it hands requests to a wallet app. A small window stands in for the features that send
 * transactions: it starts a polling, locks itself and records what it is told. The tests set the
 * server's answer, let time run over the checks, which come three seconds apart, and compare the
 * counts, the messages and the lock. The last tests look at the links that open the wallet and at
 * the clipboard, through which its answer comes back.
 */
#include "api/NetworkManager.h"
#include "core/TNWeb3Wallet.h"
#include "routes/BalanceSignals.h"
#include "support/GameTest.h"

using namespace Trovenna;

namespace {

const QString Endpoint = "/item-shops/check-nonce";
const QString Unsuccessful =
    "Your transaction was unsuccessful.\n\nIt is likely that your transaction is being processed.\nPlease check back in a few minutes.";

/// A window that sends transactions: it locks itself and shows that it is busy.
struct Shop : Component {
    void OnCreated() override {
        // The polling unlocks the window through this signal and not through the callbacks below,
        // so the tests can check the lock apart from the outcome.
        Signals::Get<OnSetInteractable>().AddListener(this, [this](bool usable) { locked = !usable; });
    }
    void WaitForTransaction() {
        locked = true;
        GameApp::Instance()->CheckNonceInShop({this, [this] { ++successes; }},
                                              {this, [this](NoncePolling::Outcome outcome) {
                                                   // Any outcome other than success is recorded as
                                                   // false, so the list tells how many pollings ended
                                                   // and which of them succeeded.
                                                   ends << (outcome == NoncePolling::Outcome::Succeeded);
                                               }});
    }
    QList<bool> ends;
    bool locked = false;
    int successes = 0;
};

struct TransactionTest : GameTest {
    void SetUp() override {
        // Signing in comes first, because it brings up the scene to which the shop is added.
        StartSignedIn();
        App().CurrentChainNonce = "n1";
        shop = &game->world.scenes.Active().Add("Shop").Add<Shop>();
        Status("PENDING");
    }
    // Replaces the answer for the checks still to come. PENDING keeps a polling going; SUCCESS and
    // EXPIRED end it.
    void Status(const QByteArray& status) { Answer(Endpoint, R"({"data":{"status":")" + status + "\"}}"); }
    int Checks() const { return game->http->Count(Endpoint); }

    // Becomes false when the shop is destroyed, for instance with its scene.
    Ref<Shop> shop;
};

}  // namespace

TEST_F(TransactionTest, ChecksGoOnUntilTheTransactionSucceeds) {
    shop->WaitForTransaction();
    // The first check goes out at once and the others every three seconds: at 0, 3 and so on up to
    // 30 makes 11. The twelfth follows at 33, within the next two seconds.
    Run(32);
    EXPECT_EQ(Checks(), 11);
    EXPECT_EQ(game->http->Find(Endpoint)->body, R"({"nonce": "n1"})");
    EXPECT_EQ(Popup(), "LoadingPopup");
    Status("SUCCESS");
    Run(2);
    EXPECT_EQ(Checks(), 12);
    EXPECT_EQ(shop->successes, 1);
    EXPECT_EQ(shop->ends, QList{true});
    EXPECT_EQ(Popup(), "");
    // Long enough for three more checks, if the polling hadn't stopped.
    Run(10);
    EXPECT_EQ(Checks(), 12);
}

TEST_F(TransactionTest, AfterTwelveChecksThePlayerIsToldAndTheWindowUnlocked) {
    // The second round shows that the limit of twelve belongs to one polling: the total reaches
    // 24, not 12. The twelfth check falls at 33 seconds, so 34 are enough.
    for (int round = 1; round <= 2; ++round) {
        shop->WaitForTransaction();
        Run(34);
        EXPECT_EQ(Message(), Unsuccessful);
        EXPECT_FALSE(shop->locked);
        EXPECT_EQ(Checks(), 12 * round);
        Run(10);
        EXPECT_EQ(Popup(), "");
    }
}

TEST_F(TransactionTest, RefusedAndExpiredChecksEndAtOnce) {
    Refuse(Endpoint, 400, "broken");
    shop->WaitForTransaction();
    Run(1);
    EXPECT_EQ(Message(), Unsuccessful);
    // Lets the first message go away by itself, so that the one below is a new one. It also gives
    // the refused polling time for further checks, which the total of 2 rules out.
    Run(7);

    Status("EXPIRED");
    shop->WaitForTransaction();
    Run(1);
    EXPECT_EQ(Message(), Unsuccessful);
    EXPECT_EQ(Checks(), 2);
    EXPECT_FALSE(shop->locked);
}

TEST_F(TransactionTest, OnceThereIsAConnectionAgainTheCheckGoesOnToItsEnd) {
    shop->Owner().KeepAcrossScenes();  // the broadcast on the home panel begins anew, and its scene with it
    shop->WaitForTransaction();
    Run(10);
    game->http->offline = true;
    Run(60);
    EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "") << "the player can go on";
    // The polling hasn't ended: being offline neither fails it nor uses up its checks, so it can
    // still succeed after a minute.
    EXPECT_TRUE(shop->ends.isEmpty());

    Status("SUCCESS");
    game->http->offline = false;
    Run(35);
    EXPECT_EQ(shop->successes, 1);
    EXPECT_EQ(shop->ends, QList{true});
}

TEST_F(TransactionTest, ABreakdownOverACheckFreesTheWindowAndTheCheckGoesOn) {
    // Unlike a 400, a 500 says nothing about the transaction. The player is told and the window
    // unlocked, but the polling itself goes on and has not reported an end.
    Refuse(Endpoint, 500);
    shop->WaitForTransaction();
    Run(1);
    EXPECT_EQ(Message(), Unsuccessful);
    EXPECT_FALSE(shop->locked);
    EXPECT_TRUE(shop->ends.isEmpty());

    Status("EXPIRED");
    // The message is closed by hand, so that an empty popup below means that the end brought no
    // second one.
    UIFrameManager::Instance()->CloseWindow(ScreenIds::MiniPopup);
    Run(4);
    EXPECT_EQ(shop->ends, QList{false});
    EXPECT_EQ(Popup(), "") << "the player has been told";
}

TEST_F(TransactionTest, OneThatTookTooLongShowsInTheBalancesOnTheHomePanel) {
    shop->WaitForTransaction();
    // The polling gives up after about 34 seconds. The new amount is set after that, so it can't
    // have been read earlier.
    Run(40);
    Answer("/user/user-items", R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":77}]}})");
    Press("m_btnLeaderBoard");
    Press("m_btnBack");
    EXPECT_EQ(Read("m_textCoin"), "77");
}

TEST_F(TransactionTest, AnotherWalletMustSignInAgain) {
    struct Case {
        const char* description;
        bool byWallet;
        QString signedIn, answered;
        bool isAnother;
    };
    // Addresses are compared without regard to case, so "0xAna" and "0xANA" are one wallet. With
    // an empty signed-in address the answer is still judged, as after a restart, unless the player
    // didn't sign in by wallet. An empty answer proves nothing and counts as no change.
    for (const Case& each :
         {Case{"the same", true, "0xAna", "0xANA", false}, Case{"another", true, "0xAna", "0xBob", true},
          Case{"the same after a restart", true, "", "0xana", false},
          Case{"no wallet is known", false, "", "0xBob", false},
          Case{"the wallet doesn't tell", true, "0xAna", "", false},
          Case{"another after a restart", true, "", "0xBob", true}}) {
        SCOPED_TRACE(each.description);
        App().IsLoginViaWallet = each.byWallet;
        App().UserAddress = each.signedIn;
        App().MetamaskTransactionResponse = {"400", each.answered};
        shop->WaitForTransaction();
        Run(1);
        EXPECT_EQ(Message(), each.isAnother
                                 ? "Information: You changed the metamask account.\n Please log in again!"
                                 : Unsuccessful);
        // The wallet's response is used up by the polling, or the next one would be judged by an
        // old address.
        EXPECT_TRUE(App().MetamaskTransactionResponse.isEmpty());
        UIFrameManager::Instance()->CloseWindow(ScreenIds::MiniPopup);
        // The case that runs last has no signed-in address, so its message stays open for the
        // press after the loop. A case added behind it would have to leave its message open as
        // well.
        if (!each.signedIn.isEmpty()) UIFrameManager::Instance()->CloseAllWindow();
    }
    Press("m_btnOk");
    Run(3);
    EXPECT_EQ(Scene(), "Login");
}

TEST_F(TransactionTest, EveryPollingTellsItsEndOnce) {
    shop->WaitForTransaction();
    shop->WaitForTransaction();
    // No time has passed: starting the second polling ends the first on the spot, so the first
    // doesn't wait forever.
    EXPECT_EQ(shop->ends, QList{false}) << "the second has ended the first";
    // A 404 ends the polling and unlocks the window without a message, where a 400 brings one.
    Refuse(Endpoint, 404);
    Run(10);
    EXPECT_EQ(shop->ends, QList({false, false}));
    EXPECT_FALSE(shop->locked);
    EXPECT_EQ(Popup(), "");
}

TEST_F(TransactionTest, WithoutItsWindowTheCheckEndsOutOfSight) {
    shop->WaitForTransaction();
    // Destroying the window takes the busy popup away but not the polling. Its bad end then shows
    // as a toast, which doesn't get in the player's way elsewhere.
    shop->Owner().Destroy();
    Run(1);
    EXPECT_EQ(Popup(), "");
    Status("EXPIRED");
    Run(3);
    EXPECT_EQ(Toast(), Unsuccessful);
}

TEST_F(TransactionTest, EachFeatureAsksItsOwnEndpoint) {
    using Check = void (GameApp::*)(const Callback<>&, const NoncePolling::Ended&);
    // The five methods share one signature, so a pointer to each can stand beside its path. Empty
    // callbacks are allowed, and the request is out before time moves on.
    for (const auto& [check, path] : std::initializer_list<std::pair<Check, QString>>{
             {&GameApp::CheckNonce, "/lending/chain/check-nonce"},
             {&GameApp::CheckNonceStable, "/tournament/current-farm/check-nonce"},
             {&GameApp::CheckNonceInShop, "/item-shops/check-nonce"},
             {&GameApp::CheckNonceInGuild, "/guilds/check-nonce"},
             {&GameApp::CheckNonceGuildVaultDonation, "/guild/vault/check-nonce"}}) {
        (App().*check)({}, {});
        EXPECT_TRUE(game->http->Last()->address.endsWith(path)) << path.toStdString();
    }
}

TEST_F(TransactionTest, NothingGoesOnBehindTheLoginScreen) {
    shop->WaitForTransaction();
    App().ChangeScene("Login");
    // Twenty seconds would hold seven checks, at 0 to 18. The count of 1 shows that leaving for
    // the login screen stopped the polling.
    Run(20);
    EXPECT_EQ(Checks(), 1);
    EXPECT_FALSE(shop);
}

// The wallet

TEST_F(TransactionTest, TheWalletGetsTheTransactionAsItCame) {
    // The data must be cut out as text and not parsed and written again: 123456789012345678901
    // doesn't fit into 64 bits, and 1.50 would lose its zero.
    const QString data = TNWeb3Wallet::TransactionData(
        R"({"code":200,"data":{"amount":123456789012345678901,"nonce":"n 1","unknown":[1.50]}})");
    EXPECT_EQ(QUrl::fromPercentEncoding(data.toLatin1()),
              R"({"amount":123456789012345678901,"nonce":"n 1","unknown":[1.50]})");
    EXPECT_FALSE(data.contains('"') || data.contains(' '));

    game->phone->clipboard = "something old";
    // The answer appears while the link is still being opened. The old clipboard text must
    // therefore be dealt with before the opening, or this answer would be taken for it.
    game->phone->whenOpened = [this](const QString&) { game->phone->clipboard = "0xAna||hash"; };  // at once
    const auto answer = TNWeb3Wallet::SendTransaction("buyItemNFT", data);
    EXPECT_TRUE(App().HasTransactionInprogress);
    Run(0.2);
    ASSERT_TRUE(answer.IsDone());
    // The empty part between the two bars is kept, so the positions of the others don't shift.
    EXPECT_EQ(answer.Result(), QStringList({"0xAna", "", "hash"}));
    EXPECT_TRUE(game->phone->opened.last().contains("?action=buyItemNFT&data=" + data + "&current_time="));
}

TEST_F(TransactionTest, TokenPocketGetsThePageInsideAJsonText) {
    TNWeb3Wallet::Wallet = Wallet::TOKEN_POCKET;
    TNWeb3Wallet::Sign("hello world");
    const QString prefix = "tpdapp://open?params=";
    const QString link = game->phone->opened.last();
    ASSERT_TRUE(link.startsWith(prefix));
    // The page's address is encoded inside a text that is encoded again: the space becomes %20 and
    // then %2520. Decoding once therefore leaves "hello%20world".
    const QString parameters = QUrl::fromPercentEncoding(link.mid(prefix.size()).toLatin1());
    EXPECT_TRUE(parameters.startsWith(R"({"url":")" + NetworkManager::Instance()->MetamaskUrl() +
                                      "?action=sign&data=hello%20world&current_time="))
        << qPrintable(parameters);
    EXPECT_TRUE(parameters.endsWith("\"}"));
}

TEST_F(TransactionTest, OnlyTheNewestRequestTakesTheAnswer) {
    // Both requests watch the same clipboard. The newer one ends the older with an empty result,
    // so an answer can't go to both.
    const auto abandoned = TNWeb3Wallet::SendTransaction("lease", "1");
    const auto wanted = TNWeb3Wallet::SendTransaction("withdraw", "2");
    game->phone->clipboard = "0xAna|hash";
    Run(0.3);
    EXPECT_TRUE(abandoned.Result().isEmpty());
    EXPECT_EQ(wanted.Result().size(), 2);
}
