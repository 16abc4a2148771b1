/*
 * Plays the popups in which a player turns one coin into another: swaps, deposits that go through
 * the wallet, and claims that may first ask for an advert. The tests press and type as the player
 * does, then read labels, popups and sent requests. An answer is either prepared before the step
 * that asks for it or given later to the waiting request, which lets a test look at the time
 * between.
 */
#include "economy/EconomyTest.h"

using namespace Trovenna;

namespace {

struct ExchangeTest : EconomyTest {
    void Open(BalanceType type) {
        OpenPopup(ScreenIds::ExchangePopup, std::make_shared<ExchangeProperties>(type));
        Run(0.5);
    }
    void OpenBalance() { Press("m_btnBalance"); }
    void Claim(const QString& amount) {
        // Set before the press, which asks whether an advert is due; with "false" the exchange
        // opens at once. The balance popup must already be open.
        Answer("/lumacast/track-view", R"({"data":{"claim_ad_required":false}})");
        Press("TALIN_TO_SEKO");
        Type("input", amount);
        Tap("btnWithdraw");
        Tap("m_btnOk");
    }
};

}  // namespace

TEST_F(ExchangeTest, TheAmountIsCutInDecimalsAndKeptWithinTheBalance) {
    // An amount that reaches the balance becomes its whole part: 10.5 of 10.5 gives 10, while
    // 10.25 stays. Decimals after the fifth are cut, not rounded. 1.15 is held in binary as
    // slightly less, and cutting that value would give 1.14999.
    const struct {
        double balance;
        const char *typed, *left, *output;
    } cases[] = {{10.5, "10.25", "10.25", "10.25"},
                 {10.5, "10.5", "10", "10"},
                 {10.5, "11", "10", "10"},
                 {80, "1.15", "1.15", "1.15"},
                 {80, "1.234567", "1.23456", "1.23456"},
                 {80, "7.", "7", "7"},
                 {80, "nan", "", "0"},
                 {5000, "1234.5", "1,234.5", "1,234.5"},
                 {5000, "1,234.56", "1,234.56", "1,234.56"},
                 {5e9 + 0.5, "9999999999", "5000000000", "5000000000"}};
    Open(BalanceType::TALIN_TO_ORVA);
    auto& field = On<InputField>("input");
    for (const auto& [balance, typed, left, output] : cases) {
        App().ResouceDatas = {{balance, "TALIN_NEW"}};
        field.Focus();
        field.Type(typed);
        // The output has to be right before the field loses the focus; the typed text is compared
        // afterwards, once it has been tidied.
        EXPECT_EQ(Read("txtOutput"), output) << typed << " while it is edited";
        field.Leave();
        EXPECT_EQ(field.GetText(), left) << typed;
        EXPECT_EQ(Read("txtOutput"), output) << typed;
        EXPECT_EQ(Front("btnExchange").IsInteractable(), QString(output) != "0") << typed;
    }
}

TEST_F(ExchangeTest, NothingCanBePasted) {
    game->phone->clipboard = "from before";
    Open(BalanceType::TALIN_TO_ORVA);
    Type("input", "5");
    // Text copied before the popup opened didn't stop the "5". With something new on the
    // clipboard, a longer input counts as pasted: it is undone and the clipboard emptied.
    game->phone->clipboard = "secret";
    Type("input", "55");
    EXPECT_EQ(On<InputField>("input").GetText(), "5");
    EXPECT_EQ(game->phone->clipboard, "");
    EXPECT_FALSE(game->log.join(' ').contains("secret"));
}

TEST_F(ExchangeTest, WhatWasAskedIsSentOnce) {
    Open(BalanceType::TALIN_TO_ORVA);
    Type("input", "1.15");
    Tap("btnExchange");
    EXPECT_EQ(Message(), "Information: Do you want to exchange 1.15 TALIN to 1.15 ORVA?");
    Tap("m_btnOk");
    EXPECT_EQ(Sent("/swap-etoken"), R"(POST {"amount": 1.15})");

    // The swap is still unanswered. A popup opened anew has to know that and keep its button
    // locked, or the same player could send a second one.
    Open(BalanceType::TALIN_TO_ORVA);
    Type("input", "2");
    EXPECT_FALSE(On<Button>("btnExchange").IsInteractable());
    const int readings = Count("/user/user-items");
    game->http->Find("/swap-etoken")->Answer(200, "{}");
    Run(1);
    EXPECT_EQ(Toast(), "Transaction succesful.");
    EXPECT_EQ(Count("/user/user-items"), readings + 1);
    EXPECT_TRUE(On<Button>("btnExchange").IsInteractable());
}

TEST_F(ExchangeTest, AnAnswerLostAfterTheBookingShowsInTheBalance) {
    Open(BalanceType::TALIN_TO_ORVA);
    Type("input", "10");
    Tap("btnExchange");
    Tap("m_btnOk");
    // The server has booked 80 - 10 = 70, yet the request fails. The balance read afterwards is
    // what tells, so it decides the message.
    Answer("/user/user-items", R"({"data":{"items":[{"item_type":"TALIN_NEW","amount":70}]}})");
    game->http->Find("/swap-etoken")->Fail();
    Run(1);
    EXPECT_EQ(App().GetResourcesAmount("TALIN_NEW"), 70);
    EXPECT_TRUE(Message().startsWith("Information: Your balance has changed."));
}

TEST_F(ExchangeTest, ADepositLocksItsButtonUntilTheChainHasIt) {
    OpenBalance();
    EXPECT_EQ(Read("txtSeko") + ' ' + Read("txtOrva") + ' ' + Read("txtTalin"), "3.5 1250 80");
    // Taken before the press, to show that a deposit doesn't ask about an advert.
    const int advertChecks = Count("/lumacast/track-view");
    Press("SEKO_TO_ORVA");
    EXPECT_EQ(Count("/lumacast/track-view"), advertChecks);
    Type("input", "2");
    Answer("/deposit-seko", Prepared);
    Tap("btnDeposit");
    Tap("m_btnOk");
    EXPECT_TRUE(game->phone->opened.value(0).contains("depositSeko"));
    EXPECT_FALSE(On<Button>("SEKO_TO_ORVA").IsInteractable());

    // Both answers must be in place before the player returns, as coming back starts the check of
    // the transaction; 3.5 - 2 leaves 1.5.
    Answer("/lending/chain/check-nonce", R"({"data":{"status":"SUCCESS"}})");
    Answer("/user/user-tokens", R"({"data":{"tokens":[{"token_type":"SEKO","amount":1.5}]}})");
    ComeBackWith("200|0xAna|0xhash");
    EXPECT_EQ(Toast(), "Transaction successful.");
    EXPECT_EQ(Read("txtSeko"), "1.5");
    EXPECT_TRUE(On<Button>("SEKO_TO_ORVA").IsInteractable());
}

TEST_F(ExchangeTest, AClaimThatComesToNothingSaysWhyAndFreesItsButton) {
    // The server's text is shown as it is, except that a pending transaction, here behind another
    // sentence, gets the game's own wording. Status 200 without data counts as a failure as well.
    const struct {
        int status;
        const char *body, *message;
    } cases[] = {
        {400, R"({"message":"Too little."})", "Information: Too little."},
        {400, R"({"message":"Oh. You have a pending transaction!"})", "Information: Your last transaction"},
        {200, R"({"data":{}})", "Information: Something went wrong."}};
    OpenBalance();
    for (const auto& [status, body, message] : cases) {
        Refuse("/talin-to-seko", status, body);
        Claim("5");
        EXPECT_TRUE(Message().startsWith(message)) << Message().toStdString();
        Tap("m_btnOk");
        EXPECT_EQ(Popup(), "");
        EXPECT_TRUE(On<Button>("TALIN_TO_SEKO").IsInteractable());
    }
    // None of the claims got as far as opening the wallet.
    EXPECT_TRUE(game->phone->opened.isEmpty());
}

TEST_F(ExchangeTest, AnyDoubtAboutTheAdvertAsksForOne) {
    // A "false" spares the player the advert when it comes with success, as in Claim; the same
    // words with status 500 don't.
    const std::pair<int, const char*> answers[] = {{200, R"({"data":{"claim_ad_required":true}})"},
                                                   {200, R"({"code":200})"},
                                                   {200, "no JSON"},
                                                   {500, R"({"data":{"claim_ad_required":false}})"},
                                                   {404, ""},
                                                   {401, R"({"message":"No"})"}};
    OpenBalance();
    for (const auto& [status, body] : answers) {
        Refuse("/lumacast/track-view", status, body);
        Press("ORVA_TO_SEKO");
        EXPECT_TRUE(Message().startsWith("Watch an Ad to Continue")) << body;
        Tap("m_btnCancel");
        EXPECT_EQ(Popup(), "");
    }

    Press("ORVA_TO_SEKO");
    Tap("m_btnOk");
    ASSERT_EQ(Popup(), "LumacastAdPopup");
    // The wait for an advert has to end within 120 seconds of game time; the exchange that was
    // asked for then opens with its direction kept.
    Run(120);
    ASSERT_EQ(Popup(), "ExchangePopup") << "an advert that never comes is passed over";
    EXPECT_EQ(Read("txtFrom") + Read("txtTo"), "ORVASEKO");
}

TEST_F(ExchangeTest, TheBalanceMayComeWhileThePopupIsOpen) {
    // Without balances the popup shows 0; the loaded 80 has to reach it while it stays open.
    App().ResouceDatas.clear();
    Open(BalanceType::TALIN_TO_ORVA);
    EXPECT_EQ(Read("txtFromBalance"), "Balance: 0");
    App().LoadUserResource(false);
    Run(1);
    EXPECT_EQ(Read("txtFromBalance"), "Balance: 80");
}

TEST_F(ExchangeTest, EachCoinIsClaimedAtItsOwnAddress) {
    for (const auto& [type, path] : {std::pair{BalanceType::TALIN_TO_SEKO, "/exchange/talin-to-seko"},
                                     {BalanceType::ORVA_TO_SEKO, "/exchange/orva-to-seko"}}) {
        // The refusal ends each round with a message that one press closes, so the next coin
        // starts afresh; the request can be read all the same.
        Refuse(path, 400);
        Open(type);
        Type("input", "5");
        Tap("btnWithdraw");
        Tap("m_btnOk");
        EXPECT_EQ(Sent(path), R"(POST {"amount": 5})");
        Tap("m_btnOk");
    }
}
