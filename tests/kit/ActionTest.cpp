#include "kit/Action.h"

#include "api/MainMenuApiHelper.h"
#include "kit/Reading.h"
#include "support/GameTest.h"
#include "ui/FadeAnimation.h"

using namespace Trovenna;

namespace {

const QString Deposit = "/exchange/deposit-seko";
const QString Check = "/check-nonce";
const QByteArray Transaction = R"({"code":200,"data":{"nonce":"n-1","amount":5}})";

struct ActingScreen : Component {
    Button btnPay{this, "btnPay"};
    Action pay{this, {&btnPay}};
    Reading race{this};
    int done = 0, failures = 0, reread = 0;

    void Pay(std::optional<WalletStep> wallet = {}) {
        pay.Run({.question = YesOrNo("Pay", "Sure?"),
                 .send = [](const auto& answer) { MainMenuApiHelper::ExchangeSekoToOrva(5, answer); },
                 .wallet = wallet,
                 .toast = "Paid",
                 .done = [this](const QByteArray&) { ++done; },
                 .failed = [this] { ++failures; },
                 .reread = [this] { ++reread; }});
    }
};

struct ActionTest : GameTest {
    void SetUp() override {
        StartSignedIn();
        screen = &game->Add<ActingScreen>();
        screen->Owner().KeepAcrossScenes();  // the active one is the broadcast's, which comes and goes
    }
    void Confirm(std::optional<WalletStep> wallet = {}) {
        screen->Pay(wallet);
        Run(1);
        Press("m_btnOk");
    }
    void LeaveForWallet() {
        Answer(Deposit, Transaction);
        Confirm(WalletStep{"lease", MainMenuApiHelper::CheckNone, 512});
    }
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

TEST_F(ActionTest, AfterALostAnswerTheTruthIsReadBeforeItCanBeDoneAgain) {
    Confirm();
    const int balances = game->http->Count("/user/user-items");
    game->http->offline = true;
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    for (int attempt = 0; attempt < 2; ++attempt) {
        EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
        Press("m_btnOk");
        EXPECT_EQ(Popup(), "");
        EXPECT_TRUE(screen->btnPay.IsInteractable());
        screen->Pay();
        Run(1);
    }
    Press("m_btnOk");
    EXPECT_EQ(game->http->Count(Deposit), 1);
    EXPECT_EQ(screen->reread, 0);

    // The server had booked it.
    Answer("/user/user-items", R"({"data":{"items":[{"item_type":"ORVA_NEW","amount":1}]}})");
    game->http->offline = false;
    Run(8);
    EXPECT_EQ(screen->reread, 1);
    EXPECT_EQ(game->http->Count("/user/user-items"), balances + 1);
    EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), 1);
    Confirm();
    EXPECT_EQ(game->http->Count(Deposit), 2);
}

TEST_F(ActionTest, WhoTriesAgainBeforeTheTruthIsKnownIsTold) {
    Confirm();
    game->http->Never("/user/user-items");
    game->http->Find(Deposit)->Fail();
    Run(0.5);
    Press("m_btnOk");
    Run(2);
    ASSERT_EQ(screen->reread, 1) << "the server is there, but its answer about the balances isn't";
    screen->Pay();
    Run(0.5);
    EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
    EXPECT_EQ(game->http->Count(Deposit), 1);
}

TEST_F(ActionTest, WhoTriesAgainWhileTheServerHangsIsTold) {
    Confirm();
    Run(31);
    screen->Pay();
    Run(0.5);
    EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
    EXPECT_EQ(game->http->Count(Deposit), 1);
}

TEST_F(ActionTest, AServerThatBreaksDownOverItMayHaveTakenThePriceAndARefusalHasNot) {
    const std::tuple<int, int, int> cases[] = {{500, 1, 0}, {502, 1, 1}, {400, 0, 0}};
    for (const auto& [status, readings, rereadings] : cases) {
        const int balances = game->http->Count("/user/user-items"), reread = screen->reread;
        Refuse(Deposit, status);
        Confirm();
        Press("m_btnOk");
        Run(4);
        EXPECT_EQ(game->http->Count("/user/user-items"), balances + readings) << status;
        EXPECT_EQ(screen->reread, reread + rereadings) << status;
        EXPECT_TRUE(screen->btnPay.IsInteractable()) << status;
    }
}

TEST_F(ActionTest, AWalletThatNeverOpenedFreesOnlyItsOwnTransaction) {
    LeaveForWallet();
    Run(4);
    ASSERT_TRUE(screen->btnPay.IsInteractable());
    EXPECT_EQ(screen->failures, 1);

    LeaveForWallet();
    Run(1);
    EXPECT_FALSE(screen->btnPay.IsInteractable()) << "the first trip has unlocked the second";
    EXPECT_EQ(game->http->Count(Deposit), 2);
}

TEST_F(ActionTest, ANewTransactionFreesWhatWaitsForTheOneBefore) {
    LeaveForWallet();
    const Ref<ActingScreen> before = std::exchange(screen, &game->Add<ActingScreen>());
    LeaveForWallet();
    EXPECT_TRUE(before->btnPay.IsInteractable());
    EXPECT_FALSE(screen->btnPay.IsInteractable());
}

TEST_F(ActionTest, ATransactionIsCheckedOnceWhenThePlayerIsBack) {
    LeaveForWallet();
    EXPECT_TRUE(QUrl::fromPercentEncoding(game->phone->opened.last().toUtf8())
                    .contains(R"(action=lease&data={"nonce":"n-1","amount":5,"token_id":512})"));
    EXPECT_EQ(game->http->Count(Check), 0);
    EXPECT_FALSE(screen->btnPay.IsInteractable());

    Answer(Check, R"({"data":{"status":"SUCCESS"}})");
    const int balanceRequests = game->http->Count("/user/user-items");
    game->phone->SetClipboard("200|0xAna");
    game->Background(60);
    Run(1);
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

    screen->Owner().Destroy();
    Answer(Check, R"({"data":{"status":"SUCCESS"}})");
    game->Background(30);
    Run(1);
    EXPECT_TRUE(Shows("Transaction successful."));
}

TEST_F(ActionTest, NothingIsCheckedAfterEightMinutesAway) {
    LeaveForWallet();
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
        EXPECT_EQ(Message(), "Information: Something went wrong.\nPlease try again.") << body;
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
    game->http->Find("/races/1")->Answer(200, R"({"data":{"id":1}})");
    Run(1);
    EXPECT_TRUE(FadeAnimation::Instance()->IsBusy());
    game->http->Find("/races/2")->Answer(200, R"({"data":{"id":2}})");
    Run(1);
    EXPECT_FALSE(FadeAnimation::Instance()->IsBusy());
    EXPECT_EQ(shown, QList<int>{2});
}

}  // namespace
