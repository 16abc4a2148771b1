/*
 * These tests walk through the lending screens of the game and check each stage against the
 * server's own books. One player acts through taps, while the other player's part is done by
 * calling the LendingOffice on the same server World, so one game is enough for a deal between two
 * people. The fixture looks up both accounts and the horse first, then EnterMarket logs a player
 * in and leaves the game on the list. From there the helpers press a button and wait for the named
 * screen, popup or toast before the test goes on.
 */
#include "core/GameApp.h"
#include "journeys/MenuJourney.h"
#include "server/farm/LendingOffice.h"
#include "server/farm/SampleLending.h"
#include "support/Lender.h"
#include "support/Shopper.h"

namespace Trovenna::Lender {
namespace {

/// Ana and Jin do business, one of them in the game and the other one on another device.
struct LendingJourney : MenuJourney {
    // The records are looked up anew for each test and kept as copies. What the server changes
    // later doesn't reach them, which is harmless for ids and addresses but not for the state of
    // the horse; Now() is there for that.
    void SetUp() override {
        ana = State().accounts.FindByEmail(server::SampleData::Email).value();
        jin = State().accounts.FindByEmail("jin@trovenna.example").value();
        horse = State().horses.OwnedBy(ana.id).first();
    }

    // The way of logging in is set after EnterMenu and before the tap on lending, so the market
    // opens with it in place. It decides whether the tab of her own assets opens or asks her to
    // switch to the wallet.
    void EnterMarket(const server::Account& player, bool byWallet) {
        EnterMenu(player.email);
        GameApp::Instance()->IsLoginViaWallet = byWallet;
        Tap("m_btnLending");
        Await("LIST");
    }
    // It throws instead of using ASSERT, because Listed() returns a number and a fatal assertion
    // of GoogleTest works in void functions alone. The exception also ends the whole test, where
    // an assertion would just leave the helper. The grid must have stopped loading too, or a count
    // could be read from the list before.
    void Await(const QString& shown) {
        if (!Sees([&] { return Shown() == shown && !Market().gridView.IsLoading(); }))
            throw std::runtime_error(("No " + shown + " but " + Shown() + ' ' + Message()).toStdString());
    }
    int Listed() {
        Await("LIST");
        return Market().gridView.Total();
    }
    // The tab reloads the list, so the count is awaited before the first card is touched; with an
    // empty list there would be no card at 0 to press.
    void OpenFirstOf(Toggle& tab, const QString& shown) {
        tab.Press();
        ASSERT_GT(Listed(), 0);
        CardAt(0).card.button.Press();
        Await(shown);
    }
    // Waiting for the popup by name comes first, since Front(button) looks in whatever is in front
    // at that moment.
    void Answer(const QString& popup, const QString& button) {
        ASSERT_TRUE(Sees([&] { return Popup() == popup; })) << Popup().toStdString();
        Shopper::Front(button).Press();
    }
    bool Toasts(const QString& text) {
        return Sees([&] { return Toast() == text; });
    }
    // Serves both directions, into the farm and back to the wallet. The order is fixed: the game
    // asks first, then the wallet decides for Ana's address, and the toast comes last. The screen
    // that follows differs, so the caller awaits it.
    void TransferBy(Button& button) {
        button.Press();
        Answer("FarmingConfirmPopup", "btnYes");
        DecideInWallet(ana.address);
        ASSERT_TRUE(Toasts("Transaction successful."));
    }
    server::LendingOffice Office() { return server::LendingOffice(server->World()); }
    // Reads the horse again by its id. A transfer, an offer or a rent changes the record on the
    // server, and the next call to the office has to be given the horse as it is then.
    server::Horse Now() { return State().horses.Find(horse.id).value(); }
    // What the server has booked, not what the game shows.
    double Coins(const server::Account& player) {
        return State().accounts.Balance(player.id, server::Accounts::Purse::InGame, "ORVA_NEW");
    }

    server::Account ana, jin;
    server::Horse horse;
};

TEST_F(LendingJourney, ByPasswordSheBrowsesTheMarketButNotHerAssets) {
    server::SampleLending(server->World()).Add();
    EnterMarket(ana, false);
    LendingWindow& market = Market();
    // Total() counts the whole result and rows the page in sight. Of 120 offers the first page
    // takes 50, so the first press shows the next 50 and the second press the last 20, while the
    // total stays at 120.
    for (int rows : {50, 20}) {
        market.gridView.bar.m_btnNext.Press();
        EXPECT_EQ(Listed(), 120);
        EXPECT_EQ(market.gridView.rows.Count(), rows);
    }
    market.filterDropDown.Choose(2);
    EXPECT_EQ(Listed(), 40);
    EXPECT_EQ(CardAt(0).txtType.GetText(), "SHARE REVENUE");

    // She came in by password, so this tab answers with a question. Declining it leaves the search
    // unusable until she goes back to the market tab.
    market.tgMyAsset.Press();
    EXPECT_EQ(Message(),
              "Information: Please login by MetaMask to use this feature.\nDo you want to switch?");
    Answer("MessegerPopup", "m_btnCancel");
    EXPECT_FALSE(market.btnSearch.IsUsable());
    market.tgMarket.Press();
    // Part of the name is enough to find the horse.
    market.txtSearch.Type("Ocean Mir");
    market.btnSearch.Press();
    EXPECT_EQ(Listed(), 1);
    EXPECT_EQ(CardAt(0).card.txtName.GetText(), "Ocean Mirage");
}

TEST_F(LendingJourney, AHorseGoesFromHerWalletToJinAndBack) {
    EnterMarket(ana, true);
    OpenFirstOf(Market().tgMyAsset, "FARM AVAILABLE");
    TransferBy(Farm().btnInFarm);
    Await("FARM IN FARM");

    Farm().btnLending.Press();
    // Row 1 is the one for 3 days, as the question before the offer confirms with "3 days: 5
    // ORVA".
    Contract().objInputDuration.rows[1].tgDuration.Press();
    Contract().objInputDuration.rows[1].inputPrice.Type("5");
    Contract().objGroupUser.tgTargetUser.Press();
    // The '!' has to bring up the warning at once, before anything is sent. The proper address is
    // then typed into the same field, and the offer on the market must carry it without the '!'.
    Contract().objGroupUser.inputFieldUserAddress.Type(jin.address + '!');
    EXPECT_EQ(Contract().txtWarning.GetText(), "The wallet address does not include special characters.");
    Contract().objGroupUser.inputFieldUserAddress.Type(jin.address);
    Contract().btnLending.Press();
    EXPECT_EQ(Message(), "LENDING SETTING: Do you want to lend this horse?\n\n3 days: 5 ORVA");
    Answer("MessegerPopup2", "m_btnOk");
    ASSERT_TRUE(Toasts("You have set up lending successfully"));
    Await("DETAIL ON MARKET");
    EXPECT_EQ(Contract().objGroupUser.Address(), jin.address);

    // Jin's side happens on the server alone, for the same 3 days at 5. The open contract isn't
    // told of it, so the test goes back to the list and opens the horse anew.
    Office().Rent(jin.id, Now(), 3);
    Contract().btnBack.Press();
    Await("LIST");
    Market().tgMyLending.Press();
    Market().btnYourProfit.Press();
    ASSERT_TRUE(Reads("txtBorrower", "Jin"));
    EXPECT_EQ(Read("txtTotalTALIN"), "5");
    Profits().btnBack.Press();

    OpenFirstOf(Market().tgMyLending, "DETAIL BORROWED");
    EXPECT_EQ(Contract().txtBtnCancelBorrow.GetText(), "Cancel Renting");
    Contract().btnCancelBorrow.Press();
    Answer("MessegerPopup2", "m_btnOk");
    ASSERT_TRUE(Toasts("Cancel successfully!"));
    // The rent has come back to Jin: 1500 - 5 + 5 = 1500. In the test where Jin rents by hand, the
    // same 5 leaves 1495.
    EXPECT_EQ(Coins(jin), 1500);

    // Cancelling ends the rent but leaves the horse in the farm, so it still has to be withdrawn
    // to reach her wallet.
    Await("FARM IN FARM");
    Farm().btnLending.Press();
    Await("DETAIL IN FARM");
    Contract().btnBack.Press();
    Await("FARM IN FARM");
    TransferBy(Farm().btnWithdraw);
    Await("FARM AVAILABLE");
    // Ana starts with 240 SEKO and pays 1 for the way in and 1 for the way out, which leaves 238
    // at most.
    EXPECT_LE(State().accounts.Balance(ana.id, server::Accounts::Purse::Wallet, "SEKO"), 238);
}

TEST_F(LendingJourney, JinRentsHerHorseAndGivesItBack) {
    // Ana's part is done before Jin enters. The horse must be in the farm before it can be
    // offered, and the offer takes Now() because the copy from SetUp still has the state before
    // the transfer.
    Office().Transfer(ana.id, horse, server::LendingOffice::Way::In);
    Office().Offer(ana.id, Now(), {.prices = {{1, 2}, {3, 5}}});
    EnterMarket(jin, false);
    OpenFirstOf(Market().tgMarket, "DETAIL ON MARKET");
    // The prices are pairs of days and coins, {1, 2} and {3, 5}, so place 1 is 3 days for 5.
    EXPECT_EQ(Contract().durationParent.At(1)->txtDuration.GetText(), "3 days");
    Contract().durationParent.At(1)->tgDuration.Press();
    Tap("btnBorrow");
    Answer("LendingBorrowPopup", "btnApprove");
    ASSERT_TRUE(Toasts("Borrow successfully!"));
    EXPECT_TRUE(Reads("txtBtnCancelBorrow", "Cancel Borrowing"));
    // The game learns of its new balance a little later, hence the wait. The server has booked the
    // rent by then, so Ana's 1500 + 5 is read directly.
    EXPECT_TRUE(Sees([] { return GameApp::Instance()->GetResourcesAmount("ORVA_NEW") == 1495; }));
    EXPECT_EQ(Coins(ana), 1505);

    Tap("btnCancelBorrow");
    Answer("MessegerPopup2", "m_btnOk");
    // Giving the horse back doesn't put it on offer again: the list is empty and the horse rests
    // in the farm.
    EXPECT_EQ(Listed(), 0);
    EXPECT_EQ(Office().StatusOf(Now()), "IN_FARM");
}

}  // namespace
}  // namespace Trovenna::Lender
