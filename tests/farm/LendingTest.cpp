/*
 * Plays the lending screens, from the lists to the contract, the farm window and the wallet,
 * against a scripted server. Each test starts signed in, on the list of the lending window. A
 * reply is either prepared beforehand or given by hand to a waiting request that is found by its
 * path; a request with neither stays open, which is how slow and lost answers are played. A tap
 * lets two seconds pass, so what it needs must be prepared before it. Most expectations read the
 * window shown, the message on top and the requests sent.
 */
#include <gmock/gmock.h>

#include <QUrlQuery>

#include "core/Messages.h"
#include "farm/lending/LendingController.h"
#include "routes/ProfileRoutes.h"
#include "support/GameTest.h"
#include "support/Lender.h"
#include "support/Shopper.h"

namespace Trovenna::Lender {
namespace {

struct LendingTest : GameTest {
    void SetUp() override {
        // The lists are asked for as soon as the window opens, so their answers have to be in
        // place before the button is pressed.
        for (const char* list : {"market", "my-asset", "my-borrow", "my-lending"})
            Answer(QString("/lending/") + list, CardPage({SampleCard(1)}, 3));
        StartSignedIn();
        App().IsLoginViaWallet = true;
        Press("m_btnLending");
        Run(1);
    }

    template <class Pressable>
    void Tap(Pressable& control) {
        // A failed assertion leaves only this function, not the test that called it; the name
        // tells which control was not ready.
        ASSERT_TRUE(control.IsUsable()) << control.Name().toStdString();
        control.Press();
        Run(2);
    }
    void Agree(const QString& button = "m_btnOk") { Tap(Shopper::Front(button)); }
    void Serve(const LendingDetailData& detail) {
        // Stands for later requests too, so a test can change the contract while a window is open
        // and see what a reload brings.
        Answer("/lending/1/details", WriteRecord(LendingDetailResponse{200, detail}));
    }
    void Open(const LendingDetailData& detail) {
        Serve(detail);
        Tap(CardAt(0).card.button);
    }
    void OpenOwn(const LendingDetailData& detail) {
        Tap(Market().tgMyAsset);
        Open(detail);
    }
    void OpenSetUp(const QString& lastType = Pricing) {
        OpenOwn(SampleContract("IN_FARM", true, lastType));
        Tap(Farm().btnLending);
    }
    /// For the first duration.
    void AskToRent(const LendingDetailData& offer) {
        Open(offer);
        Tap(Contract().durationParent.At(0)->tgDuration);
        Tap(Contract().btnBorrow);
    }
    /// The new contract is on its way.
    void RentAndWait() {
        const LendingDetailData offer = SampleContract("LENDING", false);
        AskToRent(offer);
        // From here on requests for the contract stay open. The first one, sent on approval to
        // compare the terms, is answered by hand below; the one after the rental is left waiting
        // for the test.
        game->http->Never("/lending/1/details");
        Answer("/lending/1/rent", "{}");
        Press("btnApprove");
        game->http->Find("/lending/1/details")->Answer(200, WriteRecord(LendingDetailResponse{200, offer}));
        Run(1);
    }
    static LendingInputDurationElement& Row(int index) { return Contract().objInputDuration.rows[index]; }
    void HaveCoins(int amount) {
        Answer("/user/user-items",
               QString(R"({"data":{"items":[{"amount":%1,"item_type":"ORVA_NEW"}]}})").arg(amount).toUtf8());
    }
    QString QueryOf(const QString& path) {
        return QUrl(game->http->Find(path)->address).query(QUrl::FullyEncoded);
    }
    // Spaces are dropped so that the layout of the JSON does not matter. Those inside strings go
    // as well.
    QByteArray BodyOf(const QString& path) { return game->http->Find(path)->body.replace(" ", ""); }
};

// The lists

TEST_F(LendingTest, FiltersAddUpAndKeepThePageUntilTheTabChanges) {
    EXPECT_EQ(QueryOf("/lending/market"), "limit=50&page=1&sort=lending_date-desc");
    Tap(Market().gridView.bar.m_btnNext);
    Market().filterDropDown.Choose(2);
    Market().sortMarketDropDown.Choose(3);
    Market().regionDropdown.Choose(2);
    Market().btnMyHorse.Press();
    Market().txtSearch.Type("Sea & Star");
    Tap(Market().btnSearch);
    EXPECT_EQ(
        QueryOf("/lending/market"),
        "limit=50&page=2&sort=horse_id-desc&lendingType=SHARE_REVENUE&region=SEOUL&myHorse=true&horseName=Sea%20%26%20Star");

    // Another tab starts at page 1 with an empty search. The second choice replaces the first, and
    // the request goes out without the search button.
    Tap(Market().tgMyLending);
    Market().filterMyLendingDropDown.Choose(3);
    Market().filterMyLendingDropDown.Choose(2);
    EXPECT_EQ(QueryOf("/lending/my-lending"), "limit=50&page=1&sort=horse_id-asc&lendingStatus=BORROWED");
    EXPECT_EQ(Market().txtSearch.GetText(), "");

    Tap(Market().btnBack);
    EXPECT_EQ(Shown(), "HOME");
    Press("m_btnLending");
    EXPECT_TRUE(Market().tgMarket.IsOn());
}

// An open offer shows its lowest price, in coins or as a share, and a rented horse the price
// agreed on. A horse in the farm and an offer without prices show none, so an empty price list has
// to be borne.
TEST_F(LendingTest, ACardShowsTheLowestPriceOrTheAgreedOne) {
    LendingRecord priceless = SampleCard(5);
    priceless.price_configs.clear();
    Answer("/lending/my-lending", CardPage({SampleCard(1), SampleCard(2, "LENDING", Sharing),
                                            SampleCard(3, "BORROWED"), SampleCard(4, "IN_FARM"), priceless}));
    Tap(Market().tgMyLending);
    QStringList cards;
    for (int i = 0; i < 5; ++i)
        cards << CardAt(i).card.txtStatus.GetText() + '|' + CardAt(i).txtPrice.GetText();
    EXPECT_EQ(cards, QStringList({"ON MARKET|21<sprite=0>", "ON MARKET|22%", "BORROWED|40<sprite=0>",
                                  "IN FARM|", "ON MARKET|"}));
    EXPECT_EQ(CardAt(0).card.txtWinRate.GetText(), "25% - 50%");
}

TEST_F(LendingTest, StatusAndTabDecideWhereACardLeads) {
    const QString notForRent = "Information: This horse is not available for renting.";
    LendingWindow& list = Market();
    // Each case gives the tab, the status, whether the horse is the player's own, and where the
    // tap leads: a window, or the message that stops it. The same status can lead elsewhere on
    // another tab.
    const std::tuple<Toggle*, const char*, bool, QString> cases[] = {
        {&list.tgMarket, "AVAILABLE", true, "FARM AVAILABLE"},
        {&list.tgMarket, "IN_FARM", true, notForRent},
        {&list.tgMarket, "BORROWED", false, notForRent},
        {&list.tgMarket, "BORROWED", true, "DETAIL BORROWED"},
        {&list.tgMarket, "LENDING", false, "DETAIL ON MARKET"},
        {&list.tgMyAsset, "IN_FARM", true, "FARM IN FARM"},
        {&list.tgMyBorrow, "IN_FARM", false, "Information: This horse is not available."},
        {&list.tgMyBorrow, "BORROWED", false, "DETAIL BORROWED"},
        {&list.tgMyLending, "IN_FARM", true, "LIST"},
    };
    for (const auto& [tab, status, isOwner, outcome] : cases) {
        Tap(*tab);
        // The contract that is served decides, not the card: the card in the list is the same in
        // each case.
        Open(SampleContract(status, isOwner));
        EXPECT_EQ(Popup().isEmpty() ? Shown() : Message(), outcome) << status;
        if (!Popup().isEmpty()) Agree();
        // The way back differs by window. After it the tab chosen before must still be on, or the
        // next case would start from the wrong list.
        if (Shown() != "LIST") Tap(Shown().startsWith("FARM") ? Farm().btnBack : Contract().btnBack);
        EXPECT_EQ(Shown(), "LIST");
        EXPECT_TRUE(tab->IsOn());
    }
}

// The balance rises by one before each change of tab, from 2001 to 2004, and to 2005 on the way
// home. Income from others is shown at once but opens no notice, unlike a payment whose end is
// unknown.
TEST_F(LendingTest, WhatOthersPayMeanwhileIsShownOnEveryTabAndAtHomeWithoutANotice) {
    int balance = 2000;
    LendingWindow& list = Market();
    for (Toggle* tab : {&list.tgMyAsset, &list.tgMyBorrow, &list.tgMyLending, &list.tgMarket}) {
        HaveCoins(++balance);
        Tap(*tab);
        EXPECT_EQ(App().GetResourcesAmount("ORVA_NEW"), balance) << tab->Name().toStdString();
        EXPECT_EQ(Popup(), "");
    }
    HaveCoins(++balance);
    Tap(list.btnBack);
    EXPECT_EQ(Read("m_textCoin"), "2005");
    EXPECT_EQ(Popup(), "");
}

TEST_F(LendingTest, WhatAPaymentOfUnknownEndHasTakenIsToldWhereverThePlayerLooksMeanwhile) {
    AskToRent(SampleContract("LENDING", false));
    Press("btnApprove");
    // The balance cannot be read after the lost payment, so the question of what was taken stays
    // open until a later screen gets an answer.
    game->http->Never("/user/user-items");
    game->http->Find("/1/rent")->Fail();
    Run(1);
    Agree();
    Tap(Contract().btnBack);
    // The player starts with 1250 coins, so 70 have gone. The difference comes to light only with
    // this answer, on the way home, and has to be told there.
    HaveCoins(1180);
    Tap(Market().btnBack);
    EXPECT_EQ(Message(), "Information: Your balance has changed.\nPlease check all your transactions.");
}

TEST_F(LendingTest, ProfitsAreNumberedAcrossPagesAndShownInTheCurrenciesOfTheirTime) {
    const auto shared = [](qint64 end, const QList<ResourcesData>& prizes) {
        return ProfitRecord{.end_date = UnixSeconds(end), .lending_type = Sharing, .prize_for_owner = prizes};
    };
    // The first record holds a new currency and the third ended late, so both are shown in the new
    // ones and their 9 TALIN do not appear. The second is shown in the old ones. The last was lent
    // for a fee and has a single amount.
    const QList<ProfitRecord> records{shared(1, {{2.5, "ORVA_NEW"}, {9, "TALIN"}}),
                                      shared(1, {{0.00005, "TALIN"}, {4, "ZOMI"}}),
                                      shared(1'800'000'000, {{9, "TALIN"}}),
                                      {.lending_type = Pricing, .rent_fee = 12}};
    Answer("/my-lending-profit/active",
           WriteRecord(LendingProfitRespone{200, {.total_page = 2, .records = records}}));
    Tap(Market().tgMyLending);
    Tap(Market().btnYourProfit);
    Tap(Profits().scrollView.bar.m_btnNext);

    QStringList rows;
    for (const auto* row : Profits().scrollView.rows.LiveCells())
        rows << row->txtPosition.GetText() + ' ' + row->txtTotalTALIN.GetText() + ' ' +
                    row->imgProfit1.Source().section('/', -1) +
                    (row->txtTotalZOMI.IsShown() ? ' ' + row->txtTotalZOMI.GetText() : QString());
    // Numbering starts at 21 on the second page, so a page holds 20 records.
    EXPECT_EQ(rows, QStringList({"21 0 TALIN_NEW.png 2.5", "22 0.00005 TALIN.png 4", "23 0 TALIN_NEW.png 0",
                                 "24 12 ORVA_NEW.png"}));
    EXPECT_EQ(game->http->Count("/lending/my-lending"), 1) << "the list beneath keeps its page";
}

// Setting up an offer

TEST_F(LendingTest, InputsAreKeptWithinTheirLimits) {
    OpenSetUp();
    // Days stay between 1 and 364. A price is at least 1, while a share may be anything from 0 to
    // 100. The same text goes into both fields, so 150 remains as days but becomes 100 as a share.
    const std::tuple<int, const char*, const char*, const char*> cases[] = {{0, "0", "1", "1"},
                                                                            {0, "", "1", "1"},
                                                                            {0, "5000", "364", "5000"},
                                                                            {1, "150", "150", "100"},
                                                                            {1, "0", "1", "0"}};
    for (const auto& [type, typed, days, price] : cases) {
        Contract().drSelectType.Choose(type);
        Row(1).tgDuration.SetOn(true);
        for (InputField* field :
             {static_cast<InputField*>(&Row(1).inputDay), static_cast<InputField*>(&Row(1).inputPrice)}) {
            // The text is corrected on leaving the field, so it has to be entered and left as a
            // player would.
            field->Focus();
            field->Type(typed);
            field->Leave();
        }
        EXPECT_EQ(Row(1).inputDay.GetText(), days);
        EXPECT_EQ(Row(1).inputPrice.GetText(), price);
        EXPECT_EQ(Row(1).txtDay.GetText(), days == QString("1") ? "day" : "days");
    }

    Contract().drSelectType.Choose(0);
    EXPECT_FALSE(Contract().btnLending.IsInteractable()) << "another contract unticks all rows";
    Row(0).tgDuration.Press();
    Tap(Contract().btnLending);
    // A row that is ticked but has no valid price is turned down in the window itself, before the
    // question opens.
    EXPECT_EQ(Contract().txtWarning.GetText(), "Please enter a price greater than 0");
    EXPECT_EQ(Popup(), "");
}

TEST_F(LendingTest, TheQuestionBeforeAnOfferNamesWhatBecameOfEmptyFields) {
    OpenSetUp();
    // Row 0 gets a number beyond the range of an int, which ends at 2147483647 coins or 100
    // percent. Row 4 is left empty, which becomes 1 coin or 0 percent.
    const std::tuple<int, const char*> cases[] = {{0, "1 day: 2147483647 ORVA\n30 days: 1 ORVA"},
                                                  {1, "1 day: 100 % for you\n30 days: 0 % for you"}};
    for (const auto& [type, offered] : cases) {
        Contract().drSelectType.Choose(type);
        for (const int row : {0, 4}) {
            Row(row).tgDuration.Press();
            Row(row).inputPrice.Focus();
            Row(row).inputPrice.Type(row == 0 ? "99999999999" : "");
        }
        // The last field is never left by the test, so the tap itself has to settle its text
        // before the question is worded.
        Tap(Contract().btnLending);
        EXPECT_EQ(Message(), QString("LENDING SETTING: Do you want to lend this horse?\n\n") + offered);
        Agree("m_btnCancel");
    }
}

TEST_F(LendingTest, TheOfferThatIsSentIsTheOneOnTheScreen) {
    // The horse was last lent for a share, yet the form opens with a price.
    OpenSetUp(Sharing);
    EXPECT_EQ(Contract().txtContractType.GetText(), "AVAILABLE PRICING");
    RenterChoice& renter = Contract().objGroupUser;
    const QString address = "0x" + QString(32, u'a');
    Row(3).tgDuration.Press();
    Row(3).inputPrice.Type("60");
    renter.tgTargetUser.Press();
    // The address counts 34 characters. One fewer is refused, spaces around it are ignored, and a
    // dash at the end is refused. That last one stays in the field for the step below.
    for (const auto& [typed, isTaken] :
         {std::pair{address.chopped(1), false}, {' ' + address + ' ', true}, {address + '-', false}}) {
        renter.inputFieldUserAddress.Type(typed);
        EXPECT_EQ(Contract().btnLending.IsInteractable(), isTaken);
    }
    // Ticking another row must not free the button while the address is still wrong.
    Row(0).tgDuration.Press();
    EXPECT_FALSE(Contract().btnLending.IsInteractable());
    EXPECT_EQ(Contract().txtWarning.GetText(), "The wallet address does not include special characters.");

    renter.inputFieldUserAddress.Type(address);
    Refuse("/lending/1/send-to-market", 400, R"({"code":400,"message":"Too dear"})");
    Tap(Contract().btnLending);
    Agree();
    // Prices follow the order of the rows, not that in which they were ticked: row 3, seven days,
    // was first. Row 0 goes out at 1 without anything typed. The address is the one corrected
    // last.
    EXPECT_EQ(
        BodyOf("/send-to-market"),
        R"({"lending_type":"AVAILABLE_PRICING","price_configs":[{"day":1,"value":1},{"day":7,"value":60}],)"
        R"("target_user":")" +
            address.toUtf8() + "\"}");
    // A refusal is shown in the form, which stays open with its button ready for another try.
    EXPECT_EQ(Contract().txtWarning.GetText(), "Too dear");
    EXPECT_TRUE(Contract().btnLending.IsUsable());
}

// Renting and cancelling

TEST_F(LendingTest, BorrowNeedsAnAffordableDurationAndIsSentOnce) {
    LendingDetailData offer = SampleContract("LENDING", false);
    // The balance is 1250, so the first duration can just be paid and the second is one coin too
    // dear.
    offer.lending_info.price_configs = {{3, 1250}, {7, 1251}};
    Open(offer);
    EXPECT_FALSE(Contract().btnBorrow.IsInteractable());
    Tap(Contract().durationParent.At(1)->tgDuration);
    EXPECT_FALSE(Contract().btnBorrow.IsInteractable());
    EXPECT_EQ(Contract().txtWarning.GetText(), "You don't have enough ORVA for this duration");
    Tap(Contract().durationParent.At(0)->tgDuration);
    EXPECT_EQ(Contract().txtWarning.GetText(), "");
    Tap(Contract().btnBorrow);
    Press("btnApprove");
    // A second press before the answer must not pay twice.
    Press("btnApprove");
    EXPECT_EQ(game->http->Count("/lending/1/rent"), 1);
    EXPECT_EQ(BodyOf("/rent"), R"({"day":3})");

    // An error of the server keeps the window and the duration picked, so Borrow can be tapped
    // again straight away. The refusal with code 400 below means that the horse has gone, and
    // leads back to the list.
    game->http->Find("/rent")->Answer(500, R"({"message":"Too busy"})");
    Run(1);
    EXPECT_EQ(Message(), "Information: Too busy");
    Agree();
    Tap(Contract().btnBorrow);
    Press("btnApprove");
    game->http->Find("/rent")->Answer(400, R"({"code":400,"message":"Taken"})");
    Run(1);
    EXPECT_EQ(Message(), "Information: This horse is not available for renting.");
    Agree();
    EXPECT_EQ(Shown(), "LIST");
    EXPECT_EQ(Popup(), "");
}

TEST_F(LendingTest, ARentalShowsItsOwnDurationAndAsksAgainWhenTheHorseIsInARace) {
    Tap(Market().tgMyBorrow);
    Open(SampleContract("BORROWED", false, Sharing));
    ASSERT_EQ(Contract().durationParent.Count(), 1);
    // The two shares belong together: 45 percent go to the owner and the remaining 55 to the
    // borrower.
    EXPECT_EQ(Contract().durationParent.At(0)->txtPrice.GetText(), "45 %");
    EXPECT_EQ(Contract().txtPrizeBorrower.GetText(), "55%");

    Answer("/lending/1/back-to-farm", R"({"code":200})");
    // Both questions are worded with Yes and No in place of the usual labels, so this is looked at
    // each time one opens.
    const auto expectNoToBeGolden = [] {
        EXPECT_EQ(Shopper::Front<Text>("m_txtOKText").GetText(), "Yes");
        EXPECT_EQ(Shopper::Front<Text>("m_txtCancelText").GetText(), "No");
        EXPECT_TRUE(Shopper::Front<Control>("parting").IsShown());
    };
    // An answer that does not say whether the horse is racing must not be read as a no. It ends in
    // an error, and the horse is not sent back.
    for (const char* rubbish : {"", "{}", R"({"data":{}})"}) {
        Answer("/horse/1/is-in-race", rubbish);
        Tap(Contract().btnCancelBorrow);
        expectNoToBeGolden();
        Agree();
        EXPECT_EQ(Message(), "Information: Something went wrong.\nPlease try again.");
        Agree();
    }
    Answer("/horse/1/is-in-race", R"({"code":200,"data":{"is_in_race":true}})");
    Tap(Contract().btnCancelBorrow);
    Agree();
    EXPECT_EQ(Message(), "Information: This horse is joining in the race.\nDo you want to continue?");
    expectNoToBeGolden();
    // The first Yes only asks about the race; nothing is sent until the second question is agreed
    // to as well.
    EXPECT_EQ(game->http->Count("/back-to-farm"), 0);
    Agree();
    EXPECT_EQ(BodyOf("/back-to-farm"), R"({"current_status":"BORROWED"})");
    EXPECT_EQ(Shown(), "LIST");
}

TEST_F(LendingTest, EachRefusedCancelLeadsOnInItsOwnWay) {
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {R"({"code":400,"message":"Only horse at market or Share Revenue"})",
         "Can not cancel lending this horse.", "LIST"},
        {R"({"code":400,"message":"Horse is not active"})", "Horse is not active", "LIST"},
        {R"({"code":400,"message":"Not now"})", "Not now", "DETAIL ON MARKET"},
        {R"({"code":"E2001","message":"It has changed"})", "It has changed", "DETAIL BORROWED"},
    };
    for (const auto& [answer, message, outcome] : cases) {
        // The third case leaves the contract open, and the fourth goes on from there without
        // opening it again.
        if (Shown() == "LIST") Open(SampleContract("LENDING", true));
        // The server already holds a different status. The third case still shows the old one, so
        // it has not reloaded, while the code E2001 in the fourth brings the new one.
        Serve(SampleContract("BORROWED", true));
        Refuse("/back-to-farm", 400, answer);
        Tap(Contract().btnCancelLending);
        Agree();
        EXPECT_EQ(Message(), QString("Information: ") + message);
        Agree();
        EXPECT_EQ(Shown(), outcome);
    }
}

TEST_F(LendingTest, AfterALostAnswerAFormStaysUnlessItsHorseIsOnTheMarket) {
    OpenSetUp(Sharing);
    Contract().drSelectType.Choose(1);
    Row(0).tgDuration.Press();
    for (const char* status : {"IN_FARM", "LENDING"}) {
        Tap(Contract().btnLending);
        Agree();
        // Served after the offer was sent, so this is what the window finds when it looks up the
        // horse after the lost answer. In the farm means the offer never arrived; on the market
        // means it did.
        Serve(SampleContract(status, true));
        game->http->Find("/send-to-market")->Fail();
        Run(2);
        EXPECT_EQ(Message(), "Information: Disconnect, please try again.");
        Agree();
        // The row stays ticked with the form, so the second round can send the same offer without
        // filling it in again.
        EXPECT_TRUE(Shown() != "DETAIL IN FARM" || Row(0).tgDuration.IsOn());
    }
    EXPECT_EQ(Shown(), "DETAIL ON MARKET");
}

TEST_F(LendingTest, NobodyPaysAPriceThatHasChangedSinceTheyAgreed) {
    AskToRent(SampleContract("LENDING", false));
    LendingDetailData dearer = SampleContract("LENDING", false);
    dearer.lending_info.price_configs[0].value = 800;
    // The price rises while the question is open. Approval reads the contract again first, finds
    // 800 and sends no payment.
    Serve(dearer);
    Press("btnApprove");
    EXPECT_EQ(Message(), "Information: The terms of this offer have changed.");
    Agree();
    EXPECT_EQ(Popup(), "");
    EXPECT_EQ(game->http->Count("/1/rent"), 0);

    Tap(Contract().durationParent.At(0)->tgDuration);
    Tap(Contract().btnBorrow);
    Press("btnApprove");
    dearer.lending_info.price_configs[0].value = 900;
    // The comparison has passed with 800 by now and the payment is on its way, so the new price is
    // only seen after the payment has failed.
    Serve(dearer);
    game->http->Find("/1/rent")->Fail();
    Run(2);
    Agree();
    EXPECT_EQ(Popup(), "") << "the question about the old price has gone";
    Tap(Contract().durationParent.At(0)->tgDuration);
    EXPECT_TRUE(Contract().durationParent.At(0)->txtPrice.GetText().contains("900"));
    EXPECT_EQ(game->http->Count("/1/rent"), 1);
}

/// The window closes when the renter's guild is disbanded, say, and leaves the question open.
TEST_F(LendingTest, NorDoTheyWithoutTheWindowBelowTheQuestion) {
    AskToRent(SampleContract("LENDING", false));
    Signals::Get<OnCloseAllMenuWindow>().Dispatch();
    Run(1);
    LendingDetailData dearer = SampleContract("LENDING", false);
    dearer.lending_info.price_configs[0].value = 800;
    Serve(dearer);
    // The question compares the terms on its own and does not rely on the window that opened it.
    Press("btnApprove");
    EXPECT_EQ(Message(), "Information: The terms of this offer have changed.");
    EXPECT_EQ(game->http->Count("/1/rent"), 0);
}

TEST_F(LendingTest, OnlyWhatTheyHaveAgreedToKeepsARenterFromTheHorse) {
    using Change = void (*)(LendingDetailData&);
    const QString changed = "Information: The terms of this offer have changed.";
    // Each change is made to the contract while the question is open. An empty message means that
    // the rental goes ahead, since the renter has not agreed to anything that changed.
    const std::tuple<const char*, Change, QString> cases[] = {
        {"career", [](auto& now) { now.lending_info.career.win_count = now.horse.career.win_count = 99; },
         ""},
        {"guild", [](auto& now) { now.lending_info.owner.guild_tag = now.horse.owner.guild_tag = "NEW"; },
         ""},
        {"renter's guild", [](auto& now) { now.lending_info.target_user.guild_tag = "NEW"; }, ""},
        {"days", [](auto& now) { now.lending_info.price_configs[0].day = 2; }, changed},
        {"contract", [](auto& now) { now.lending_info.lending_type = Sharing; }, changed},
        {"reserved", [](auto& now) { now.lending_info.target_user.public_address = "0xJin"; }, changed},
        {"rented by a namesake",
         [](auto& now) {
             now = SampleContract("BORROWED", false);
             // Only the name is the player's, so the horse must not be taken for theirs.
             now.lending_info.renter.name = "Ana";
         },
         "Information: This horse is not available for renting."}};
    for (const auto& [what, change, message] : cases) {
        LendingDetailData offer = SampleContract("LENDING", false);
        AskToRent(offer);
        change(offer);
        Serve(offer);
        // Requests add up over the cases, so only the growth since this point says whether one was
        // sent.
        const int sent = game->http->Count("/1/rent");
        Press("btnApprove");
        EXPECT_EQ(game->http->Count("/1/rent") > sent, message.isEmpty()) << what;
        if (message.isEmpty()) {
            // The window beneath takes over the new contract even when it raises no message, so
            // the owner's new guild shows.
            EXPECT_EQ(Contract().horse.txtOwner.GetText().contains("NEW"), what == QString("guild"));
            EXPECT_TRUE(Contract().btnBorrow.IsInteractable()) << "what they have picked stays";
            // The request is ended with a refusal, so that in either branch one message is left to
            // close.
            game->http->Find("/1/rent")->Answer(400, "{}");
            Run(1);
        } else {
            EXPECT_EQ(Message(), message) << what;
        }
        Agree();
        if (Shown() != "LIST") Tap(Contract().btnBack);
    }
}

/// By a first try that the server has booked late: before the player tries again, or meanwhile.
TEST_F(LendingTest, AHorseThatTheyHaveRentedAlreadyOpensAsTheirs) {
    LendingDetailData own = SampleContract("BORROWED", false);
    // The renter is known by the id, which here is the player's own.
    own.lending_info.renter.id = 7;
    own.lending_info.renter.name = "Ana";
    for (const bool isBookedMeanwhile : {false, true}) {
        AskToRent(SampleContract("LENDING", false));
        // In the first round the contract read on approval already names the player, so no request
        // to rent is sent. In the second it is sent and refused, and the contract read after that
        // explains why.
        if (!isBookedMeanwhile) Serve(own);
        Press("btnApprove");
        if (isBookedMeanwhile) {
            Serve(own);
            game->http->Find("/1/rent")->Answer(400, R"({"message":"Taken"})");
            Run(1);
        }
        EXPECT_EQ(Toast(), "Borrow successfully!") << isBookedMeanwhile;
        EXPECT_EQ(Shown(), "DETAIL BORROWED") << isBookedMeanwhile;
        EXPECT_EQ(game->http->Count("/1/rent"), int(isBookedMeanwhile));
        // Waits long enough for a late message to show itself.
        Run(3);
        EXPECT_EQ(Popup(), "MiniPopup") << "nothing but the toast";
        Tap(Contract().btnBack);
    }
}

TEST_F(LendingTest, ANoticeThatOpensMeanwhileKeepsNoOutdatedContract) {
    RentAndWait();
    Run(1);
    ShowMessage("News", "A race was canceled");
    App().UserInfomation.id = 8;  // the renter
    const QByteArray rented = WriteRecord(LendingDetailResponse{200, SampleContract("BORROWED", false)});
    Answer("/lending/1/details", rented);
    // The open request gets the rented contract, and the line above has prepared the same for one
    // that is sent after the notice is closed.
    game->http->Find("/lending/1/details")->Answer(200, rented);
    Run(1);
    // Closes the notice; the window beneath must by then show the rental and not the offer it was
    // opened with.
    Agree();
    EXPECT_EQ(Shown(), "DETAIL BORROWED");
}

TEST_F(LendingTest, AContractThatComesAfterThePlayerHasGoneOnOpensNothing) {
    RentAndWait();
    // The wait for the contract gives up within this time and lets the player go on. The answer
    // comes later, at home, and must not pull them back.
    Run(31);
    Tap(Contract().btnBack);
    Tap(Market().btnBack);
    game->http->Find("/lending/1/details")
        ->Answer(200, WriteRecord(LendingDetailResponse{200, SampleContract("BORROWED", false)}));
    Run(1);
    EXPECT_EQ(Shown(), "HOME");
}

TEST_F(LendingTest, AHorseThatNeverComesKeepsNoOtherFromOpening) {
    // No contract has been prepared, so this request stays open for the rest of the test.
    Tap(CardAt(0).card.button);
    Run(31);  // the overlay has given up
    Open(SampleContract("LENDING", false));
    EXPECT_EQ(Shown(), "DETAIL ON MARKET");
}

// The farm

TEST_F(LendingTest, TheWalletGetsTheHorsesTokenAndOnlyARealTransaction) {
    OpenOwn(SampleContract("AVAILABLE", true));
    const auto registerHorse = [&](int status, const QByteArray& answer) {
        Refuse("/lease-horse", status, answer);
        Tap(Farm().btnInFarm);
        Agree("btnYes");
    };
    // With status 200 the answer still lacks a nonce, so it is treated like the refusal with 400
    // and the wallet is not opened.
    for (int status : {400, 200}) {
        registerHorse(status, R"({"message":"No"})");
        EXPECT_TRUE(game->phone->opened.isEmpty());
        Agree();
    }
    registerHorse(200, R"({"code":200,"data":{"nonce":"n1"}} )");
    EXPECT_EQ(BodyOf("/lease-horse"), R"({"horse_id":1})");
    ASSERT_EQ(game->phone->opened.size(), 1);
    const QUrlQuery asked{QUrl(game->phone->opened.last())};
    EXPECT_EQ(asked.queryItemValue("action"), "lease");
    // The wallet is given the token 512, while the server was asked about the horse by its id, 1.
    EXPECT_THAT(asked.queryItemValue("data", QUrl::FullyDecoded).toStdString(),
                testing::ContainsRegex("token_id.*512"));
    EXPECT_FALSE(Farm().btnInFarm.IsInteractable());

    Answer("/check-nonce", R"({"data":{"status":"PENDING"}})");
    const auto comeBackWith = [this](const QString& answer, double seconds) {
        // The wallet's answer is read from the clipboard on return, so it has to lie there before
        // the game comes back.
        game->phone->SetClipboard(answer);
        game->Background(10);
        Run(seconds);
    };
    comeBackWith("400|", 5);  // refused
    EXPECT_TRUE(Farm().btnInFarm.IsInteractable());
    // The button is free again after the refusal, and the second try gets a nonce of its own.
    registerHorse(200, R"({"code":200,"data":{"nonce":"n2"}})");
    comeBackWith("200|0xAna", 45);  // twelve checks without an end
    EXPECT_FALSE(Farm().btnInFarm.IsInteractable()) << "the chain may still carry it out";
}

TEST_F(LendingTest, OnlyAnOpenFarmWindowReloadsItsHorse) {
    OpenOwn(SampleContract("IN_FARM", true));
    // The reload is seen by its effect: without a wallet login both buttons disappear when the
    // window is filled again.
    App().IsLoginViaWallet = false;
    Signals::Get<ReloadCurrentHorseSignal>().Dispatch();
    Run(2);
    EXPECT_FALSE(Farm().btnLending.IsShown() || Farm().btnWithdraw.IsShown());

    Tap(Farm().btnBack);
    // With the window closed the same signal must not bring it back over the list.
    Signals::Get<ReloadCurrentHorseSignal>().Dispatch();
    Run(2);
    EXPECT_EQ(Shown(), "LIST");
}

}  // namespace
}  // namespace Trovenna::Lender
