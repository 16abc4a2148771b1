/*
 * Checks how an Action carries a deed from the question through the request, and through the
 * wallet where one is needed, to a toast or a message. Most of it is about doubt: a payment whose
 * answer got lost may have been booked, so the game reads the balances and the deed's race again
 * before the player may go on. The tests hold back, answer or fail requests by hand, let the clock
 * run, and look at the front popup, the request counts and the callbacks. What is remembered of a
 * deed lies in the preferences, so it survives Restart until they are cleared.
 */
#include "kit/Action.h"

#include "api/MainMenuApiHelper.h"
#include "core/Messages.h"
#include "kit/Reading.h"
#include "kit/deeds/OpenDeeds.h"
#include "kit/deeds/Truths.h"
#include "routes/HubSignals.h"
#include "support/GameTest.h"
#include "support/Shopper.h"
#include "ui/FadeAnimation.h"

using namespace Trovenna;

namespace {

const QString Deposit = "/exchange/deposit-seko";
const QString Check = "/check-nonce";
const QString Balances = "/user/user-items";
const QString Race = "/races/1";  ///< what paying changes
QByteArray Balance(int amount) {
    // Begins with the quote that closes the item's type, so Balance(1) gives
    // {"item_type":"ORVA_NEW","amount":1} and the same for TALIN_NEW.
    const QByteArray coins = QByteArray(R"(","amount":)") + QByteArray::number(amount) + '}';
    return R"({"data":{"items":[{"item_type":"ORVA_NEW)" + coins + R"(,{"item_type":"TALIN_NEW)" + coins +
           "]}}";
}
// Any amount but the 1250 that the player signs in with counts as a change.
const QByteArray Booked = Balance(1);
// What the server answers where the wallet has to carry the payment out; without the nonce there
// is no transaction to go there with.
const QByteArray Transaction = R"({"code":200,"data":{"nonce":"n-1","amount":5}})";

// A screen with one button and one action. The counters tell how a deed ended: done and failures
// count its outcomes, while known counts how often the truth behind it has been read and passed
// on.
struct ActingScreen : Component {
    Button btnPay{this, "btnPay"};
    Action pay{this, {&btnPay}};
    Reading race{this};
    Deed::Price price = Deed::Nothing;
    int done = 0, failures = 0, known = 0;

    void Pay(std::optional<WalletStep> wallet = {}, int object = 1) {
        // The name and the object make the deed, so Pay({}, 2) is another payment than Pay(),
        // though both have race 1 for their truth. The price decides how carefully a lost answer
        // is treated.
        const Deed deed("pay", object, Truths::OfRace(1));
        pay.Run({.deed = deed.CostingEachTime(price),
                 .question = YesOrNo("Pay", "Sure?"),
                 .send = [](const auto& answer) { MainMenuApiHelper::ExchangeSekoToOrva(5, answer); },
                 .wallet = wallet,
                 .toast = "Paid",
                 .done = [this](const QByteArray&) { ++done; },
                 .failed = [this] { ++failures; },
                 .known = [this] { ++known; }});
    }
};

struct ActionTest : GameTest {
    // Also called by tests after Restart, to sign in again and to get a new screen; the price is
    // then back at Deed::Nothing.
    void SetUp() override {
        StartSignedIn();
        Answer(Race, R"({"data":{"id":1}})");
        screen = &game->Add<ActingScreen>();
        screen->Owner().KeepAcrossScenes();  // the active one is the broadcast's, which comes and goes
    }
    // Answers the question but not the request: unless the test has set an answer for it before,
    // the payment is still under way afterwards.
    void Confirm(std::optional<WalletStep> wallet = {}, int object = 1) {
        screen->Pay(wallet, object);
        Run(1);
        Press("m_btnOk");
    }
    // The answer set here stays for later deposits too, until a test sets another.
    void LeaveForWallet(int object = 1) {
        Answer(Deposit, Transaction);
        Confirm(WalletStep{"lease", MainMenuApiHelper::CheckNone, 512}, object);
    }
    // Looks through all active components, since a toast belongs to no screen of the test's. The
    // beginning of the text is enough.
    static bool Shows(const QString& text) {
        for (Component* component : World::Current().FindAll<Component>())
            for (Control* control : component->Controls())
                if (auto* label = dynamic_cast<Text*>(control);
                    label && component->IsActive() && label->GetText().startsWith(text))
                    return true;
        return false;
    }

    Ref<ActingScreen> screen;
};

TEST_F(ActionTest, IsConfirmedSentOnceAndEndsInAToast) {
    screen->Pay();
    Run(1);
    Press("m_btnCancel");
    EXPECT_EQ(game->http->Count(Deposit), 0);

    Confirm();
    EXPECT_EQ(Popup(), "LoadingPopup");
    EXPECT_FALSE(screen->btnPay.IsInteractable());
    // A second press while the first payment is under way neither asks nor sends, as the count of
    // one shows below.
    screen->Pay();
    EXPECT_EQ(Popup(), "LoadingPopup");

    game->http->Find(Deposit)->Answer(200, "{}");
    Run(1);
    EXPECT_EQ(game->http->Count(Deposit), 1);
    EXPECT_EQ(screen->done, 1);
    EXPECT_TRUE(Shows("Paid"));
    EXPECT_TRUE(screen->btnPay.IsInteractable());
}

TEST_F(ActionTest, EveryFailureIsToldAndFreesTheControls) {
    const QString general = "Information: Something went wrong.\nPlease try again.";
    const std::tuple<int, const char*, QString> cases[] = {
        {400, R"({"message":"Too poor"})", "Information: Too poor"},
        {404, "", general},
        {500, R"({"message":"Down"})", "Information: Down"},
        {502, "", "Information: \nCheck your connection and try again."},
        {200, R"({"data":{}})", general},  // no transaction in it
    };
    for (const auto& [status, body, message] : cases) {
        // With a wallet step even a 200 can fail: the last case has empty data, and so nothing to
        // open the wallet with.
        Refuse(Deposit, status, body);
        Confirm(WalletStep{"depositSeko", MainMenuApiHelper::CheckNone});
        EXPECT_EQ(Message(), message);
        Press("m_btnOk");
        EXPECT_EQ(Popup(), "") << status;
        EXPECT_TRUE(screen->btnPay.IsInteractable()) << status;
    }
    EXPECT_EQ(screen->done, 0);
    EXPECT_TRUE(game->phone->opened.isEmpty());
}

/// Loses the answer to a payment, and reads the message about it.
struct DoubtTest : ActionTest {
    void Pay() {
        Confirm();
        // The pending request is taken first and failed after the network is gone, so that the
        // readings which follow the failure fail as well and the doubt stays.
        const auto payment = game->http->Find(Deposit);
        game->http->offline = true;
        payment->Fail();
        Run(0.5);
        EXPECT_EQ(Message(), Disconnected);
        Press("m_btnOk");
    }
    /// Whether the player gets to the question again, and not only to the truth.
    bool CanPay() {
        // Closes whatever popup it has brought up, and cancels a question, so that trying doesn't
        // pay.
        screen->Pay();
        Run(16);  // as long as a question may take
        const bool isAsked = Message() == "Pay: Sure?";
        if (!Popup().isEmpty()) Press(isAsked ? "m_btnCancel" : "m_btnOk");
        return isAsked;
    }
    /// Whether they get to it at once.
    bool CanPayNow(const std::optional<WalletStep>& wallet = {}) {
        // Leaves the popup open, unlike CanPay, for the caller to read its message and to close
        // it.
        screen->Pay(wallet);
        Run(0.5);
        return Message() == "Pay: Sure?";
    }
    /// Something that costs nothing.
    void FailToRead() {
        // Race 2 is not the deed's race 1, so this failure tells nothing about a payment.
        MainMenuApiHelper::GetRaceById(2, screen->race.Into(Reading::Told, [](const RaceDetailData&) {}));
        game->http->Find("/races/2")->Fail();
        Run(0.5);
    }
    const QString Disconnected = "Information: Disconnect, please try again.";
    static QString ToWait(int seconds) {
        return QString(
                   "Information: Your last request may still be on its way. Please try again in %1 seconds.")
            .arg(seconds);
    }
    const QString BalanceChanged =
        "Information: Your balance has changed.\nPlease check all your transactions.";
    const QString ChangedSince =
        "Information: Your balance has changed since your last try.\nPlease check all your transactions.";
    const QString MayHaveSucceeded =
        "Information: Your last try may have succeeded.\nPlease check before you try again.";
};

TEST_F(DoubtTest, WhatMayHaveBeenPaidIsNotPaidAgainBeforeTheServerHasToldTheTruth) {
    Pay();
    EXPECT_TRUE(screen->btnPay.IsInteractable());
    // The race hangs throughout, so that later the balances alone are known and the deed must
    // still wait.
    game->http->Never(Race);
    for (const int status : {0, 502, 200, 500}) {  // a burst: none of these tells anything
        game->http->offline = status == 0;
        // A 200 with null data counts as little as no answer: the balance shown stays at 1250 and
        // the doubt remains.
        Refuse(Balances, status, status == 200 ? R"({"code":200,"data":null})" : "<html>");
        Run(3);
        EXPECT_EQ(Popup(), "") << "the game asks by itself";
        EXPECT_FALSE(CanPay()) << status;
        EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), 1250) << status;
    }
    EXPECT_EQ(screen->known, 0);

    Answer(Balances, Booked);
    // Longer than the game's pause between two tries of its own, so nobody has to press for it to
    // find the answer.
    Run(31);
    EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), 1);
    EXPECT_FALSE(CanPay()) << "what the payment has changed isn't known yet";
    Answer(Race, R"({"data":{"id":1}})");
    Run(31);
    EXPECT_EQ(screen->known, 1);
    EXPECT_TRUE(CanPay());
    EXPECT_EQ(game->http->Count(Deposit), 1);
}

TEST_F(DoubtTest, WhoPressesAgainHasTheServerAskedAtOnceAndHearsWhereItIsStillAway) {
    Pay();
    Run(100);  // its own pauses have grown
    const int tries = game->http->Count(Balances);
    screen->Pay();
    Run(0.5);
    // One press makes one request, however long the game's next pause would still have been.
    EXPECT_EQ(game->http->Count(Balances), tries + 1);
    EXPECT_EQ(Message(), Disconnected);
    Press("m_btnOk");

    game->http->offline = false;
    // The truth comes back at once, and this press leaves no message behind; the next one gets to
    // the question.
    screen->Pay();
    Run(0.2);
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(screen->known, 1);
    EXPECT_TRUE(CanPay());
}

TEST_F(DoubtTest, ItBelongsToTheDeedAndNotToTheScreen) {
    Pay();
    // The new screen has a new Action, so what still holds the payment back can't lie in the old
    // one.
    screen->Owner().Destroy();
    screen = &game->Add<ActingScreen>();
    screen->Owner().KeepAcrossScenes();
    EXPECT_FALSE(CanPay()) << "the player has left and come back";
    screen->Pay({}, 2);
    Run(1);
    EXPECT_EQ(Message(), "Pay: Sure?") << "something else can be paid for";
    Press("m_btnCancel");

    game->http->offline = false;
    Run(31);
    EXPECT_TRUE(CanPay());
}

TEST_F(DoubtTest, ItEndsWithTheSignIn) {
    Pay();
    game->http->offline = false;
    // The balances never answer, so it is the change to Login that ends the doubt. That holds for
    // a deed of Deed::Nothing; one that costs each time is remembered past the sign-out, as a
    // later test shows.
    game->http->Never(Balances);
    App().ChangeScene("Login");
    Run(4);
    EXPECT_TRUE(CanPay());
}

TEST_F(DoubtTest, WhatIsOnItsWayAtASignOutIsNoConcernOfTheNextPlayer) {
    Confirm();
    const auto before = game->http->Find(Deposit);
    App().ChangeScene("Login");
    Run(4);
    Confirm();
    EXPECT_EQ(game->http->Count(Deposit), 2);
    // The first player's answer arrives while the second payment is under way. It must neither
    // count as done nor end the action that is running now.
    before->Answer(200, "{}");
    Run(1);
    EXPECT_EQ(screen->done, 0);
    EXPECT_TRUE(screen->pay.IsRunning());
}

TEST_F(DoubtTest, AnOpenQuestionHoldsNothingUp) {
    Pay();
    game->http->offline = false;
    Refuse(Balances, 502);
    Run(3);
    // The question lies open while the truth is read. The news comes on top of it, and closing the
    // news brings the question back unanswered.
    Ask({"News", "Read them?"}, {});
    Answer(Balances, Booked);
    Run(31);
    EXPECT_EQ(screen->known, 1);
    EXPECT_EQ(Message(), BalanceChanged);
    Press("m_btnOk");
    EXPECT_EQ(Message(), "News: Read them?");
}

/// The server may still be at it, and a gateway that has given up knows nothing of that.
TEST_F(DoubtTest, WhatCostsEachTimeWaitsUntilTheServerCanNoLongerBeAtIt) {
    screen->price = Deed::Balances;
    // The seconds that the request was under way before it failed. The wait is 30 seconds from the
    // failure in both rounds, so a press shortly after it reads 29, even after 80 seconds on the
    // way.
    for (const int ran : {0, 80}) {
        const int paid = game->http->Count(Deposit);
        Confirm();
        Run(ran);
        game->http->Find(Deposit)->Fail();
        Run(0.5);
        Press("m_btnOk");
        EXPECT_TRUE(screen->btnPay.IsInteractable());
        EXPECT_FALSE(CanPayNow());
        EXPECT_EQ(Message(), ToWait(29));
        Press("m_btnOk");

        // 0 in the first round and 80 in the second, so each brings a balance that differs from
        // the one before.
        Answer(Balances, Balance(ran));  // a prize, or the payment: nobody knows
        Run(4);
        EXPECT_EQ(Message(), BalanceChanged);
        Press("m_btnOk");
        EXPECT_FALSE(CanPayNow()) << "a change frees nothing";
        Press("m_btnOk");

        Run(23);
        // The wait is over, and what stops this press is the warning. Once it has been read, the
        // next press gets to the question.
        EXPECT_FALSE(CanPayNow());
        EXPECT_EQ(Message(), ChangedSince);
        Press("m_btnOk");
        EXPECT_TRUE(CanPayNow()) << "it is told once";
        Press("m_btnCancel");
        EXPECT_EQ(game->http->Count(Deposit), paid + 1);
        Run(50);
    }
}

/// Else they would try again at once, and be refused.
TEST_F(DoubtTest, WhoHasToWaitReadsItFirst) {
    const auto answer = [this](int status, const QByteArray& body = {}) {
        return [=, this] { game->http->Find(Deposit)->Answer(status, body); };
    };
    const auto fail = [this](bool hasLeft) {
        return [=, this] { game->http->Find(Deposit)->Fail(hasLeft); };
    };
    const auto failWithReading = [this] {
        // The reading fails just before the payment does, and its message must not keep the player
        // from reading that they have to wait.
        MainMenuApiHelper::GetRaceById(2, screen->race.Into(Reading::Told, [](const RaceDetailData&) {}));
        game->http->Find("/races/2")->Fail();
        game->http->Find(Deposit)->Fail();
    };
    // The wait is told where the deed costs each time and the server may have got the request. A
    // reason from the server is shown in its place, and a request that never left, or a deed that
    // can't be paid twice, needs no waiting.
    const struct {
        const char* what;
        Deed::Price price;
        std::function<void()> happen;
        QString message;
    } cases[] = {
        {"no answer", Deed::Balances, fail(true), ToWait(30)},
        {"no balance tells of it", Deed::Unseen, fail(true), ToWait(30)},
        {"a reading has failed, too", Deed::Balances, failWithReading, ToWait(30)},
        {"a gateway's excuse", Deed::Balances, answer(502), ToWait(30)},
        {"a web page", Deed::Balances, answer(200, "<html>Sign in to Free WiFi</html>"), ToWait(30)},
        {"a breakdown", Deed::Balances, answer(500, "<html>"), ToWait(30)},
        {"one with a reason", Deed::Balances, answer(500, R"({"message":"Down"})"), "Information: Down"},
        {"it never left", Deed::Balances, fail(false), Disconnected},
        {"the server refuses a second time", Deed::Nothing, fail(true), Disconnected}};
    for (const auto& [what, price, happen, message] : cases) {
        SCOPED_TRACE(what);
        // An open deed would outlive the restart and stop the next case's payment, so what is
        // remembered is cleared first.
        game->preferences->values.clear();
        Restart();
        SetUp();
        screen->price = price;
        Confirm();
        happen();
        Run(0.5);
        EXPECT_EQ(Message(), message);
        Press("m_btnOk");
        EXPECT_EQ(Popup(), "");

        // The message about the payment has been read and closed, so a failed reading must be told
        // as usual again.
        MainMenuApiHelper::GetRaceById(2, screen->race.Into(Reading::Told, [](const RaceDetailData&) {}));
        game->http->Find("/races/2")->Fail();
        Run(0.5);
        EXPECT_EQ(Message(), Disconnected) << "that can be tried again at once";
    }
}

TEST_F(DoubtTest, ThatTheyHaveToWaitIsToldWhenTheNextSceneIsThereAndGoesWhenItWasDone) {
    screen->price = Deed::Balances;
    Confirm();
    App().ChangeScene("Profile");
    Run(0.5);
    ASSERT_EQ(Scene(), "MainMenu");
    // Fails in the middle of the change of scenes, while the overlay still blocks. The loop goes
    // on in steps of 0.1 seconds until the scene has changed, and no message may show before that.
    game->http->Find(Deposit)->Fail();
    for (; Scene() == "MainMenu"; Run(0.1)) {
        EXPECT_TRUE(FadeAnimation::Instance()->Owner().GetPlacement().IsBlocking());
        EXPECT_FALSE(Popup().startsWith("Messeger"));
    }
    Run(1.5);
    EXPECT_TRUE(Message().startsWith("Information: Your last request may still be on its way."))
        << Message().toStdString();
    // The wait has lost its point once the balance has changed: the news takes its place, and
    // closing the news leaves nothing below.
    Answer(Balances, Booked);
    Run(4);
    EXPECT_EQ(Message(), BalanceChanged);
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "");
}

/// Of the same by the player, since they may have overlooked the news.
TEST_F(DoubtTest, WhoPaysAgainHearsFirstWhatSpeaksForTheLastTry) {
    const auto nothing = [] {};
    const auto isBooked = [this] { Answer(Balances, Booked); };
    // That they have paid for explains the new balance, so nobody has told them of it.
    const auto isPaidOver = [this] {
        Answer(Balances, Booked);
        Answer(Deposit, "{}");
        Confirm({}, 2);
        ASSERT_EQ(screen->done, 1);
        EXPECT_NE(Popup(), "MessegerPopup");
    };
    // With Deed::Balances a changed balance is what warns, and an unchanged one frees the player.
    // With Deed::Unseen no balance can tell, so the warning comes either way. With Deed::Nothing
    // none comes.
    const struct {
        const char* what;
        Deed::Price price;
        std::function<void()> happen;
        QString warning;
    } cases[] = {{"nothing has changed", Deed::Balances, nothing, ""},
                 {"booked late", Deed::Balances, isBooked, ChangedSince},
                 {"booked while something else is paid", Deed::Balances, isPaidOver, ChangedSince},
                 {"no balance tells", Deed::Unseen, nothing, MayHaveSucceeded},
                 {"nor does another one", Deed::Unseen, isBooked, MayHaveSucceeded},
                 {"the server refuses a second time", Deed::Nothing, isBooked, ""}};
    for (const auto& [what, price, happen, warning] : cases) {
        SCOPED_TRACE(what);
        Restart();
        SetUp();
        screen->price = price;
        Refuse(Deposit, 500);
        Confirm();
        Press("m_btnOk");
        happen();
        // Long enough for the wait to end. Whatever news has come up is closed, so that what shows
        // next comes from the new press.
        Run(60);
        while (!Popup().isEmpty()) Press("m_btnOk");
        if (!warning.isEmpty()) {
            EXPECT_FALSE(CanPayNow());
            EXPECT_EQ(Message(), warning);
            Press("m_btnOk");
        }
        EXPECT_TRUE(CanPayNow());
    }
}

TEST_F(DoubtTest, AYesToAnOpenQuestionIsAPress) {
    screen->price = Deed::Balances;
    Refuse(Deposit, 500);
    Confirm();
    Press("m_btnOk");
    Run(31);
    // Leaves the question open on purpose, as the balance is to change beneath it.
    ASSERT_TRUE(CanPayNow());
    Answer(Balances, Booked);
    Run(4);
    EXPECT_EQ(Message(), BalanceChanged);
    Press("m_btnOk");
    // The first press has closed the news, and this one says yes to the question. As the balance
    // has changed since it was asked, the warning comes in place of a second payment.
    Press("m_btnOk");
    EXPECT_EQ(Message(), ChangedSince);
    EXPECT_EQ(game->http->Count(Deposit), 1);
    Press("m_btnOk");

    Confirm();
    EXPECT_EQ(game->http->Count(Deposit), 2);
    Press("m_btnOk");
    Run(50);
    // The second try is compared with the balance that was known when it was made, so the earlier
    // change doesn't count against it.
    EXPECT_TRUE(CanPayNow()) << "the second try has found nothing new";
}

TEST_F(DoubtTest, NewsTakeNeitherAWarningNorAQuestionFromWhoIsReadingIt) {
    screen->price = Deed::Unseen;
    Refuse(Deposit, 500);
    Confirm();
    Press("m_btnOk");
    Run(31);
    // The first press gets the warning. Reading it to the end frees the deed, so the second round
    // gets to the question.
    for (const QString& read : {MayHaveSucceeded, QString("Pay: Sure?")}) {
        screen->Pay();
        Run(1);
        ASSERT_EQ(Message(), read);
        // The length of the text serves as an amount that differs from round to round: 10 for the
        // question, far more for the warning.
        Answer(Balances, Balance(int(read.size())));
        Run(4);
        EXPECT_EQ(Message(), BalanceChanged);
        Shopper::Front("m_btnOk").Press();
        Run(1);
        EXPECT_EQ(Message(), read);
        if (read == MayHaveSucceeded) {
            // A warning that is closed with all other windows hasn't been read, so the next press
            // must show it again.
            UIFrameManager::Instance()->CloseAllWindow();  // as a success does that comes late
            screen->Pay();
            Run(1);
            EXPECT_EQ(Message(), read) << "nobody has read it yet";
        }
        Press(read == MayHaveSucceeded ? "m_btnOk" : "m_btnCancel");
        EXPECT_EQ(Popup(), "");
    }
}

TEST_F(DoubtTest, WhatHasNeverLeftTheDeviceMayBeTriedAgainAtOnce) {
    screen->price = Deed::Unseen;
    for (const bool hasLeft : {false, true}) {
        Confirm();
        const int read = game->http->Count(Race);
        game->http->Find(Deposit)->Fail(hasLeft);
        Run(0.5);
        EXPECT_EQ(Message(), hasLeft ? ToWait(30) : Disconnected);
        Press("m_btnOk");
        EXPECT_TRUE(screen->btnPay.IsInteractable());
        // The race is read again after either failure, also where the request never left.
        EXPECT_EQ(game->http->Count(Race), read + 1);
        EXPECT_EQ(CanPayNow(), !hasLeft);
        Press(hasLeft ? "m_btnOk" : "m_btnCancel");
    }
}

/// But what the game shows may be out of date.
TEST_F(DoubtTest, NobodyIsWarnedOfWhatTheServerHasRefused) {
    screen->price = Deed::Unseen;
    for (const int status : {403, 404}) {
        Refuse(Deposit, status, R"({"code":1,"message":"No"})");
        // A refusal settles the payment but may mean that the screen is out of date. So the truth
        // is read again and passed on, and yet no warning follows, not even for a price that no
        // balance tells of.
        const int read = game->http->Count(Race), known = screen->known;
        Confirm();
        Press("m_btnOk");
        EXPECT_GT(game->http->Count(Race), read) << status;
        EXPECT_EQ(screen->known, known + 1) << status;
        EXPECT_TRUE(CanPayNow()) << status;
        Press("m_btnCancel");
    }
}

TEST_F(DoubtTest, WhatWentToTheWalletAtTheSecondTryIsRememberedLikewise) {
    const WalletStep wallet{"lease", MainMenuApiHelper::CheckNone};
    Confirm(wallet);
    game->http->Find(Deposit)->Fail();
    Run(1);
    Press("m_btnOk");
    LeaveForWallet();
    // The wallet has approved and the server still has the transaction as pending. That alone
    // keeps the deed open for a minute and longer, though its price is Deed::Nothing and its first
    // try never got to the wallet.
    Answer(Check, R"({"data":{"status":"PENDING"}})");
    game->phone->SetClipboard("200|0xAna");
    game->Background(10);
    Run(60);
    EXPECT_FALSE(CanPayNow(wallet)) << "the chain may still carry it out";
    EXPECT_EQ(Message(), MayHaveSucceeded);
}

TEST_F(DoubtTest, WhoHasBeenOnTheWayBackIsNotWarnedOfTheWayThere) {
    // One deed with two wallet steps. They are told apart by their action, and a success on the
    // way back also settles what was open on the way there.
    const WalletStep there{"lease", MainMenuApiHelper::CheckNone},
        back{"cancel", MainMenuApiHelper::CheckNone};
    LeaveForWallet();
    Restart();
    SetUp();
    Answer(Deposit, Transaction);
    Answer(Check, R"({"data":{"status":"SUCCESS"}})");
    Confirm(back);
    game->phone->SetClipboard("200|0xAna");
    game->Background(10);
    Run(31);
    EXPECT_EQ(screen->done, 1);
    EXPECT_TRUE(CanPayNow(there));
}

TEST_F(DoubtTest, ALaterFailureIsToldAndLeavesThatTheyHaveToWait) {
    screen->price = Deed::Balances;
    Confirm();
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    // This message comes on top of the wait, which is still there below it with its 30 seconds as
    // first told.
    FailToRead();
    EXPECT_EQ(Message(), Disconnected);
    Shopper::Front("m_btnOk").Press();
    Run(0.5);
    EXPECT_EQ(Message(), ToWait(30)) << "it has waited below";
    Answer(Balances, Booked);
    Run(4);
    EXPECT_EQ(Message(), BalanceChanged);
    FailToRead();
    EXPECT_EQ(Message(), Disconnected) << "the payment has come to its end";
}

TEST_F(DoubtTest, OfTwoLostPaymentsOneMessageTells) {
    screen->price = Deed::Balances;
    Confirm();
    // Kept, because Find gives the newer request once the other screen has paid too.
    const auto first = game->http->Find(Deposit);
    ActingScreen& other = game->Add<ActingScreen>();
    other.price = Deed::Balances;
    other.Pay({}, 2);
    Run(1);
    Press("m_btnOk");
    first->Fail();
    Run(5);
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    // The second loss comes five seconds after the first and starts from 30 again. Its message
    // stands for both, so one press closes everything.
    EXPECT_EQ(Message(), ToWait(30));
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "");
}

/// Whoever has left before the answer came isn't told, and the next failure speaks for itself.
TEST_F(DoubtTest, ABreakdownThatNobodyHasReadOfHidesNoOtherFailure) {
    screen->price = Deed::Balances;
    Confirm();
    const auto payment = game->http->Find(Deposit);
    // With the screen gone nobody gets to read of this breakdown. It mustn't be taken for told, or
    // the failures of the next deeds would be kept back.
    screen->Owner().Destroy();
    payment->Answer(500, "<html>");
    Run(1);
    screen = &game->Add<ActingScreen>();
    Refuse(Deposit, 500, "<html>");
    Confirm({}, 2);
    EXPECT_EQ(Message(), "Information: Something went wrong.\nPlease try again.");
    Press("m_btnOk");
    Refuse(Deposit, 502);
    Confirm({}, 3);
    EXPECT_EQ(Message(), "Information: \nCheck your connection and try again.");
}

TEST_F(DoubtTest, AQuestionStaysBelowWhatTheyHaveToWaitFor) {
    screen->price = Deed::Balances;
    Confirm();
    ActingScreen& other = game->Add<ActingScreen>();
    other.Pay({}, 2);
    Run(1);
    ASSERT_EQ(Message(), "Pay: Sure?");
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    EXPECT_EQ(Message(), ToWait(30));
    Press("m_btnOk");
    EXPECT_EQ(Message(), "Pay: Sure?");
    // The question is still the one that was asked, so a yes now sends the other payment, the
    // second in all.
    Press("m_btnOk");
    EXPECT_EQ(game->http->Count(Deposit), 2);
}

/// A guild's master is asked whether they want to disband it, while its upgrade is lost.
TEST_F(DoubtTest, AQuestionThatComesBackIntoSightIsAnsweredByNobodyButThePlayer) {
    screen->price = Deed::Balances;
    Confirm();
    int disbanded = 0;
    Ask({"DISBAND GUILD", "Are you sure about this?"}, {screen.Get(), [&] { ++disbanded; }});
    const QString question = Message();
    FailToRead();
    ASSERT_EQ(Message(), Disconnected);
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    ASSERT_EQ(Message(), ToWait(30));

    // Reports the payment as done, which takes its message away. The message of the failed reading
    // is gone too, so the question is in front again.
    OpenDeeds::Instance().OnDone({"pay", 1});
    Run(1);
    EXPECT_EQ(Message(), question);
    Answer(Balances, Booked);
    Run(4);
    EXPECT_EQ(Message(), BalanceChanged);
    Press("m_btnOk");
    EXPECT_EQ(Message(), question);
    // The messages that came and went above the question must not have answered it; only the press
    // that follows does.
    EXPECT_EQ(disbanded, 0);
    Press("m_btnOk");
    EXPECT_EQ(disbanded, 1);
}

TEST_F(DoubtTest, ATapThatIsTooLateForAMessageAnswersNoQuestionBelowIt) {
    screen->price = Deed::Balances;
    Confirm();
    int disbanded = 0;
    Ask({"DISBAND GUILD", "Are you sure about this?"}, {screen.Get(), [&] { ++disbanded; }});
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    ASSERT_EQ(Message(), ToWait(30));

    OpenDeeds::Instance().OnDone({"pay", 1});
    // Taps 0.1, 0.3 and 0.5 seconds after the message has gone are ignored, as they were meant for
    // the message. The one at about 0.7 seconds counts.
    for (const double seconds : {0.1, 0.2, 0.2}) {
        Run(seconds);
        ASSERT_EQ(Message(), "DISBAND GUILD: Are you sure about this?");
        Shopper::Front("m_btnOk").Press();
        EXPECT_EQ(disbanded, 0);
    }
    Run(0.2);
    Shopper::Front("m_btnOk").Press();
    EXPECT_EQ(disbanded, 1);
}

TEST_F(DoubtTest, WhatWasDoneClosesNoMessageAboutAnotherPayment) {
    screen->price = Deed::Balances;
    Confirm();
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    ASSERT_EQ(Message(), ToWait(30));
    // The object is part of what is compared: pay 2 leaves the message of pay 1 alone.
    OpenDeeds::Instance().OnDone({"pay", 2});
    Run(1);
    EXPECT_EQ(Message(), ToWait(30));
    OpenDeeds::Instance().OnDone({"pay", 1});
    Run(1);
    EXPECT_EQ(Popup(), "");
}

/// Phones end games in the background, also while the wallet is in front.
TEST_F(DoubtTest, WhatHasGoneToTheWalletIsRememberedUntilItHasSucceededOrBeenRefused) {
    const auto comeBack = [this](const QByteArray& status, const QString& wallet) {
        // Captures copies of both strings, since the lambda runs long after the temporaries that
        // it was made from are gone.
        return [=, this] {
            Answer(Check, R"({"data":{"status":")" + status + "\"}}");
            game->phone->SetClipboard(wallet);
            game->Background(10);
            Run(40);
        };
    };
    // Open means that the chain may still carry the transaction out. It stays so until the server
    // reports an end or the clipboard brings the wallet's refusal, and neither a sign-out nor
    // another transaction changes that.
    const struct {
        const char* what;
        std::function<void()> happen;
        bool isOpen;
    } cases[] = {
        {"in the wallet", [this] { game->Background(10); }, true},
        {"signed out", [this] { App().ChangeScene("Login"), Run(4); }, true},
        {"another one was begun", [this] { screen = &game->Add<ActingScreen>(), LeaveForWallet(2); }, true},
        {"nobody knows", comeBack("PENDING", "200|0xAna"), true},
        {"done", comeBack("SUCCESS", "200|0xAna"), false},
        {"refused in the wallet", comeBack("PENDING", "400|"), false},
        {"refused by the chain", comeBack("EXPIRED", "200|0xAna"), false}};
    for (const auto& [what, happen, isOpen] : cases) {
        SCOPED_TRACE(what);
        game->preferences->values.clear();
        Restart();
        SetUp();
        LeaveForWallet();
        happen();
        // Stands for the phone ending the game. What was open must now come from the preferences
        // alone.
        Restart();
        SetUp();
        Run(31);
        EXPECT_TRUE(CanPayNow(WalletStep{"cancel", MainMenuApiHelper::CheckNone})) << "that is the way back";
        Press("m_btnCancel");
        const WalletStep same{"lease", MainMenuApiHelper::CheckNone};
        EXPECT_EQ(CanPayNow(same), !isOpen);
        EXPECT_EQ(Message(), isOpen ? MayHaveSucceeded : "Pay: Sure?");
        Press(isOpen ? "m_btnOk" : "m_btnCancel");
        // The warning is told once, so this press gets to the question in each case.
        EXPECT_TRUE(CanPayNow(same));
    }
}

/// People close a game that shows a spinner.
TEST_F(DoubtTest, WhatCostsEachTimeIsRememberedPastTheEndOfTheGameAndOfTheSignIn) {
    const auto fail = [this](int status) {
        return [=, this] {
            // Status 0 stands for a request that gets no answer at all.
            status ? game->http->Find(Deposit)->Answer(status) : game->http->Find(Deposit)->Fail();
            Run(3);
        };
    };
    const auto restart = [this] { Restart(), SetUp(); };
    const auto signInAgain = [this] {
        for (const char* scene : {"Login", "MainMenu"}) App().ChangeScene(scene), Run(3);
    };
    const struct {
        const char* what;
        std::function<void()> happen, leave;
    } cases[] = {{"closed under the spinner", [] {}, restart},
                 {"closed after the loss", fail(0), restart},
                 {"closed after a breakdown", fail(500), restart},
                 {"closed unwarned", [=, this] { fail(0)(), Answer(Balances, Booked), Run(60); }, restart},
                 {"signed out under the spinner", [] {}, signInAgain},
                 {"signed out after the loss", fail(0), signInAgain}};
    for (const auto& [what, happen, leave] : cases) {
        SCOPED_TRACE(what);
        // Begins with a new game, while the deeds on record stay; each round therefore has to
        // leave its own deed behind as told.
        restart();
        screen->price = Deed::Balances;
        Confirm();
        happen();
        leave();
        // After a restart the screen is a new one and has to be given its price again.
        screen->price = Deed::Balances;
        const int paid = game->http->Count(Deposit);
        EXPECT_FALSE(CanPayNow());
        // The beginning of the number is enough, as a few seconds have passed: anything from 20 to
        // 29 matches.
        EXPECT_TRUE(Message().contains("may still be on its way. Please try again in 2"));
        Press("m_btnOk");
        screen->Pay({}, 2);
        Run(1);
        EXPECT_EQ(Message(), "Pay: Sure?") << "that is something else";
        Press("m_btnCancel");

        // The deed is remembered for the player who paid, so the same screen lets another one pay.
        App().UserInfomation.id = 8;
        EXPECT_TRUE(CanPayNow()) << "and that is somebody else";
        Press("m_btnCancel");
        App().UserInfomation.id = 7;

        Run(30);
        game->http->offline = true;
        // The wait is over, but without a look at the balances nobody can tell what became of the
        // payment, so the player gets no further.
        EXPECT_FALSE(CanPayNow());
        EXPECT_EQ(Message(), Disconnected) << "they couldn't look";
        Press("m_btnOk");
        game->http->offline = false;
        Answer(Balances, Booked);
        EXPECT_FALSE(CanPayNow());
        // After a new start or sign-in the warning says that the payment may have succeeded, and
        // not that the balance has changed since.
        EXPECT_EQ(Message(), MayHaveSucceeded);
        EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), 1);
        Press("m_btnOk");
        EXPECT_EQ(game->http->Count(Deposit), paid);
        EXPECT_TRUE(CanPayNow()) << "it is told once";
    }
}

TEST_F(DoubtTest, WhatIsSettledIsForgotten) {
    const auto answer = [this](int status) {
        return [=, this] { game->http->Find(Deposit)->Answer(status, R"({"code":1,"message":"No"})"); };
    };
    const auto payAgain = [this](int status) {
        game->http->Find(Deposit)->Fail();
        Run(31);
        while (!Popup().isEmpty()) Press("m_btnOk");
        Confirm();
        // With status 0 the second payment stays under way into the restart, which is why that
        // case alone isn't settled.
        if (status) game->http->Find(Deposit)->Answer(status, "{}");
        Run(30);  // by now nothing speaks for the first time any more
    };
    const struct {
        const char* what;
        std::function<void()> happen;
        bool isSettled = true;
    } cases[] = {{"done", answer(200)},
                 {"refused", answer(400)},
                 {"forbidden", answer(403)},
                 {"gone", answer(404)},
                 {"closed for maintenance", answer(503)},
                 {"never left", [this] { game->http->Find(Deposit)->Fail(false); }},
                 {"nothing has changed", [this] { game->http->Find(Deposit)->Fail(), Run(60); }},
                 {"done at the second try", [=] { payAgain(200); }},
                 {"done again, nobody knows how", [=] { payAgain(0); }, false}};
    for (const auto& [what, happen, isSettled] : cases) {
        SCOPED_TRACE(what);
        Restart();
        SetUp();
        screen->price = Deed::Balances;
        Confirm();
        happen();
        Run(1);
        Restart();
        SetUp();
        EXPECT_EQ(CanPayNow(), isSettled);
        // The last case leaves its deed open, and what is remembered would outlive this round.
        game->preferences->values.clear();
    }
}

TEST_F(DoubtTest, WhatTheServerDoesLateIsShownWithoutAPressAndOnlyOnce) {
    Confirm();
    game->http->Find(Deposit)->Fail();
    Run(1);
    EXPECT_EQ(Message(), Disconnected) << "nothing has been booked yet";
    // The first reading after the failure settles what is true so far and is passed on, although
    // it brings nothing new.
    EXPECT_EQ(screen->known, 1);
    Run(38);
    EXPECT_EQ(screen->known, 1) << "it is read again and again, and says the same";
    Answer(Balances, Booked);
    Run(4);
    EXPECT_EQ(Message(), BalanceChanged) << "in place of the failure";
    EXPECT_EQ(screen->known, 2);
    Press("m_btnOk");
    EXPECT_EQ(Popup(), "");

    Run(10);
    // Roughly 53 seconds after the failure the game has stopped asking, so the count must stand
    // still for the next minute.
    const int readings = game->http->Count(Balances);
    Run(60);
    EXPECT_EQ(game->http->Count(Balances), readings) << "no server is at it for so long";
}

/// A race counts down, and a horse rests, while nothing happens.
TEST_F(DoubtTest, TimeThatPassesIsNoNews) {
    int shown = 0;
    Signals::Get<OnRaceRead>().AddListener(screen.Get(), [&](const RaceDetailData&) { ++shown; });
    Confirm();
    game->http->Find(Deposit)->Fail();
    for (int second = 0; second < 60; ++second) {
        // Both figures grow by 1000 with each second, so every answer differs in its text while
        // the race itself stays as it was. One reading is passed on, and the other answers are
        // not.
        const QByteArray clock = QByteArray::number(1'000 * second);
        Answer(Race, R"({"data":{"id":1,"count_down" : )" + clock + R"(,"current_time":)" + clock + "}}");
        Run(1);
    }
    EXPECT_EQ(screen->known, 1);
    EXPECT_EQ(shown, 1);
}

TEST_F(DoubtTest, WhatThePlayerPaysMeanwhileIsNoNewsUnlessItFails) {
    for (const int status : {200, 400, 0}) {
        Refuse(Deposit, 500);
        Confirm();
        Press("m_btnOk");
        // Takes the place of the 500 set above, so that the second payment hangs while the balance
        // changes.
        game->http->Never(Deposit);
        Confirm({}, 2);
        Answer(Balances, Balance(status));
        Run(4);
        // The news waits until the other payment has ended, for that payment may explain the
        // change.
        EXPECT_EQ(Popup(), "LoadingPopup") << status;
        const auto payment = game->http->Find(Deposit);
        status ? payment->Answer(status, "{}") : payment->Fail();
        Run(8);
        // A success explains the new balance and nothing is told. After a refusal or a lost answer
        // the change needs telling, and it comes on top of the refusal's message.
        EXPECT_EQ(Message(), status == 200 ? "" : BalanceChanged) << status;
        if (!Popup().isEmpty()) Press("m_btnOk");
        EXPECT_EQ(Message(), status == 400 ? "Information: Something went wrong.\nPlease try again." : "")
            << "what the server has refused, they can read to the end";
        if (!Popup().isEmpty()) Press("m_btnOk");
        Run(50);
    }
}

TEST_F(DoubtTest, WhoHasDoneItAgainHearsNoMoreOfTheFirstTime) {
    Refuse(Deposit, 500);
    Confirm();
    Press("m_btnOk");
    Answer(Deposit, "{}");
    Confirm();
    Answer(Balances, Booked);
    Run(50);
    EXPECT_EQ(screen->done, 1);
    // The one time is from the first failure. The second try's success ends the doubt, so the
    // later change isn't passed on again, though the balance shown is brought up to date.
    EXPECT_EQ(screen->known, 1);
    EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), 1);
}

TEST_F(DoubtTest, OnlyTheMessageOfTheFailureGivesWay) {
    Refuse(Deposit, 500);
    Confirm();
    Press("m_btnOk");
    int left = 0;
    // A message of another kind with a callback of its own. The news may cover it but not close
    // it, since its callback stands for a decision of the player's.
    ShowMessage("Information", "This race was canceled by admin.", {screen.Get(), [&] { ++left; }});
    Answer(Balances, Booked);
    Run(4);
    EXPECT_EQ(Message(), BalanceChanged);
    Press("m_btnOk");
    EXPECT_EQ(left, 0);
    EXPECT_EQ(Message(), "Information: This race was canceled by admin.");
    Press("m_btnOk");
    EXPECT_EQ(left, 1);
}

TEST_F(DoubtTest, NoMessageComesBetweenThePlayerAndARace) {
    Confirm();
    game->http->Find(Deposit)->Fail();
    Run(1);
    Press("m_btnOk");
    App().ChangeScene("Game");
    Run(5);
    ASSERT_EQ(Scene(), "Game");
    while (!Popup().isEmpty()) Press("m_btnOk");  // there is no such race
    Answer(Balances, Booked);
    Run(4);
    // In the race scene the same news comes as a toast, which asks for no press.
    EXPECT_EQ(Popup(), "MiniPopup");
    EXPECT_TRUE(Toast().startsWith("Your balance has changed."));
}

TEST_F(DoubtTest, TheWalletsBalancesHoldNothingUp) {
    // These aren't the balances that the deed waits for, so their failure leaves the doubt to end
    // as usual.
    Refuse("/user/user-tokens", 500);
    Confirm();
    game->http->Find(Deposit)->Fail();
    Run(1);
    Press("m_btnOk");
    EXPECT_TRUE(CanPay());
}

/// Whatever the request failed with, and however many have.
TEST_F(DoubtTest, AChangedBalanceTakesThePlaceOfTheMessageThatItFailed) {
    for (const int status : {0, 500, 502}) {
        for (const int object : {1, 2}) {
            Refuse(Deposit, status, R"({"message":"Down"})");
            if (status == 0) game->http->Never(Deposit);
            Confirm({}, object);
            if (status == 0) game->http->Find(Deposit)->Fail();
            Run(0.3);
            // Closes the first payment's message but leaves the second one's open, so the news
            // finds one message to replace.
            if (object == 1) Press("m_btnOk");
        }
        Answer(Balances, Balance(status));
        Run(4);
        EXPECT_EQ(Message(), BalanceChanged) << status;
        Press("m_btnOk");
        EXPECT_EQ(Popup(), "") << status;
        Run(50);
        EXPECT_EQ(Popup(), "") << status;
    }
}

TEST_F(DoubtTest, ItOutlastsAStayInTheBackground) {
    Pay();
    // Five minutes, which is short of the eight after which the game goes back to Login.
    game->Background(300);
    Run(1);
    EXPECT_EQ(Popup(), "") << "the game asks by itself";
    EXPECT_FALSE(CanPay());
    game->http->offline = false;
    Run(31);
    EXPECT_TRUE(CanPay());
}

TEST_F(DoubtTest, AnAnswerToAnEarlierQuestionSaysNothing) {
    game->http->Never(Balances);
    App().LoadUserResource(false);
    // This request went out before the payment. Its balance of 1250 may be from before the
    // booking, so it can't settle anything.
    const auto before = game->http->Find(Balances);
    Confirm();
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    Press("m_btnOk");
    before->Answer(200, R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":1250}]}})");
    Run(1);
    EXPECT_EQ(screen->known, 0);
}

TEST_F(DoubtTest, NorDoesAnAnswerFromBeforeAnotherDeed) {
    game->http->Never(Race);
    Confirm();
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    Press("m_btnOk");
    // Sent after the first payment but before the second one was done, so its answer may lack what
    // the second has changed. The game drops it and waits for the reading that it has sent since.
    const auto before = game->http->Find(Race);
    Answer(Deposit, "{}");
    Confirm({}, 2);
    ASSERT_EQ(screen->done, 1);
    before->Answer(200, R"({"data":{"id":1}})");
    Run(1);
    EXPECT_EQ(screen->known, 0);
    game->http->Find(Race)->Answer(200, R"({"data":{"id":1}})");
    Run(1);
    EXPECT_EQ(screen->known, 1);
}

TEST_F(DoubtTest, AServerThatStaysBrokenOverTheRestIsWaitedForAMinute) {
    Pay();
    game->http->offline = false;
    // The balances come through and the race never does. The game holds the deed for its sake for
    // more than 50 seconds, but by 100 it is content with the balances.
    Refuse(Race, 500);
    Run(50);
    EXPECT_EQ(screen->known, 0);
    Run(50);
    EXPECT_EQ(screen->known, 1) << "the balances are known";
}

TEST_F(ActionTest, ABreakdownAWebPageAndAGatewaysExcuseMayHideAPaymentAndARefusalDoesNot) {
    const std::tuple<int, const char*, QString, int> cases[] = {
        {500, R"({"message":"Down"})", "Information: Down", 1},
        {502, "", "Information: \nCheck your connection and try again.", 1},
        {200, "<html>Sign in to Free WiFi</html>", "Information: Disconnect, please try again.", 1},
        {400, R"({"message":"Too poor"})", "Information: Too poor", 0},
    };
    for (const auto& [status, body, message, doubts] : cases) {
        const int known = screen->known, races = game->http->Count(Race);
        // Gives the refusal's round a balance of its own, 400, so that the check below can see
        // that the balances were read after it.
        if (!doubts) Answer(Balances, Balance(status));
        Refuse(Deposit, status, body);
        Confirm();
        EXPECT_EQ(Message(), message);
        Press("m_btnOk");
        // A doubt is passed on through known and a plain refusal isn't, though the race is read
        // again after both.
        EXPECT_EQ(screen->known, known + doubts) << status;
        EXPECT_EQ(game->http->Count(Race), races + 1) << status;
        EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), doubts ? 1250 : status)
            << "the new figures are shown";
        Run(50);
    }
    EXPECT_EQ(screen->done, 0);
}

TEST_F(ActionTest, WhoTriesAgainWhileTheServerHangsIsTold) {
    Confirm();
    // Past these 31 seconds a second press is no longer ignored: the player is told, but the
    // payment isn't sent again.
    Run(31);
    screen->Pay();
    Run(0.5);
    EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
    EXPECT_EQ(game->http->Count(Deposit), 1);
}

TEST_F(ActionTest, AWalletThatNeverOpenedFreesOnlyItsOwnTransaction) {
    LeaveForWallet();
    // The game never goes to the background, so it takes the wallet for not opened, frees the
    // button and counts a failure.
    Run(4);
    ASSERT_TRUE(screen->btnPay.IsInteractable());
    EXPECT_EQ(screen->failures, 1);

    LeaveForWallet();
    // Shorter than the time that freed the first trip, so a lock that is gone by now could only
    // have been opened by that one.
    Run(1);
    EXPECT_FALSE(screen->btnPay.IsInteractable()) << "the first trip has unlocked the second";
    EXPECT_EQ(game->http->Count(Deposit), 2);
}

TEST_F(ActionTest, ANewTransactionFreesWhatWaitsForTheOneBefore) {
    LeaveForWallet();
    const Ref<ActingScreen> before = std::exchange(screen, &game->Add<ActingScreen>());
    LeaveForWallet(2);
    // The two screens share the one way to the wallet: the new transaction ends the waiting of the
    // old and locks its own button alone.
    EXPECT_TRUE(before->btnPay.IsInteractable());
    EXPECT_FALSE(screen->btnPay.IsInteractable());
}

TEST_F(ActionTest, ATransactionThatAnotherOneEndsMayStillShowInTheBalances) {
    LeaveForWallet();
    Refuse(Check, 502);
    game->Background(10);
    Run(1);
    Press("m_btnOk");
    ASSERT_TRUE(screen->btnPay.IsInteractable()) << "the player can go on";
    Answer(Balances, Booked);
    // A new transaction ends the one whose check failed, and as that may have been carried out,
    // the balances are read once more.
    LeaveForWallet(2);
    EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), 1);
}

TEST_F(ActionTest, ATransactionIsCheckedOnceWhenThePlayerIsBack) {
    LeaveForWallet();
    // The link carries the step's action, and the server's data with the step's 512 added as
    // token_id.
    EXPECT_TRUE(QUrl::fromPercentEncoding(game->phone->opened.last().toUtf8())
                    .contains(R"(action=lease&data={"nonce":"n-1","amount":5,"token_id":512})"));
    EXPECT_EQ(game->http->Count(Check), 0);
    EXPECT_FALSE(screen->btnPay.IsInteractable());

    Answer(Check, R"({"data":{"status":"SUCCESS"}})");
    const int balanceRequests = game->http->Count("/user/user-items");
    game->phone->SetClipboard("200|0xAna");
    game->Background(60);
    Run(1);
    // A second stay away after the transaction has ended must bring neither another check nor
    // another reading of the balances.
    game->Background(1);
    Run(1);
    EXPECT_EQ(game->http->Count(Check), 1);
    EXPECT_EQ(game->http->Count("/user/user-items"), balanceRequests + 1);
    EXPECT_EQ(screen->done, 1);
    EXPECT_TRUE(Shows("Transaction successful."));
    EXPECT_TRUE(screen->btnPay.IsInteractable());
}

TEST_F(ActionTest, ARefusalInTheWalletIsToldAtTheFirstCheck) {
    LeaveForWallet();
    Answer(Check, R"({"data":{"status":"PENDING"}})");
    // The server still says pending, so it is the wallet's own answer in the clipboard that ends
    // the transaction.
    game->phone->SetClipboard("400|");
    game->Background(10);
    Run(2);
    EXPECT_TRUE(Shows("Your transaction was unsuccessful."));
    EXPECT_EQ(screen->done, 0);
    EXPECT_TRUE(screen->btnPay.IsInteractable());
}

TEST_F(ActionTest, AWalletThatIsSlowLocksNothingAndAWindowThatIsGoneLosesNothing) {
    LeaveForWallet();
    Run(4);
    EXPECT_TRUE(screen->btnPay.IsInteractable());

    // The result is told even so, because the waiting for the wallet doesn't depend on the screen
    // that began it.
    screen->Owner().Destroy();
    Answer(Check, R"({"data":{"status":"SUCCESS"}})");
    game->Background(30);
    Run(1);
    EXPECT_TRUE(Shows("Transaction successful."));
}

TEST_F(ActionTest, NothingIsCheckedAfterEightMinutesAway) {
    LeaveForWallet();
    // Eight minutes are 480 seconds, and this is one more.
    game->Background(481);
    Run(5);
    EXPECT_EQ(Scene(), "Login");
    EXPECT_EQ(game->http->Count(Check), 0);
}

TEST_F(ActionTest, AnAnswerWithoutDataIsAFailureWhereARecordWasAskedFor) {
    int shown = 0;
    const auto show = [&](const RaceDetailData&) { ++shown; };
    for (const char* body : {R"({"code":200,"data":null})", R"({"code":200})", "<html>", ""}) {
        Answer("/races/1", body);
        MainMenuApiHelper::GetRaceById(1, screen->race.Into(Reading::Told, show));
        Run(1);
        // Only the web page begins with "<" and counts as a lost connection. The first character
        // of the empty body is the terminating zero, so it falls to the general message.
        EXPECT_EQ(Message(), *body == '<' ? "Information: Disconnect, please try again."
                                          : "Information: Something went wrong.\nPlease try again.");
        Press("m_btnOk");
    }
    EXPECT_EQ(shown, 0);
}

TEST_F(ActionTest, TheOverlayStaysForTheLastCoveredReadingAndNoLonger) {
    QList<int> shown;
    const auto read = [&](int id) {
        const auto show = [&](const RaceDetailData& race) { shown << race.id; };
        MainMenuApiHelper::GetRaceById(id, screen->race.Into(Reading::Covered, show));
    };
    read(1);
    read(2);
    // Both readings go through the same Reading, so the second has replaced the first. This late
    // answer is neither shown nor allowed to lift the overlay.
    game->http->Find("/races/1")->Answer(200, R"({"data":{"id":1}})");
    Run(1);
    EXPECT_TRUE(FadeAnimation::Instance()->IsBusy());
    game->http->Find("/races/2")->Answer(200, R"({"data":{"id":2}})");
    Run(1);
    EXPECT_FALSE(FadeAnimation::Instance()->IsBusy());
    EXPECT_EQ(shown, QList<int>{2});
}

}  // namespace
