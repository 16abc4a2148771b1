/*
 * Each deed here plays one purchase, win or horse service up to its last tap, while the server's
 * answer to that request is set to be lost. The table pairs every deed with the end of the
 * request's path, the purse it touches, the expected change and a check of the screen. The test
 * hands one row at a time to LoseTheAnswerTo, which runs the deed and waits until game and server
 * agree. Deeds put extra goods on the server before they call Enter where they need them, because
 * Enter notes what is in the purses and the change is measured from there.
 */
#include "economy/items/ItemController.h"
#include "engine/controls/Rows.h"
#include "engine/controls/Toggle.h"
#include "hub/create/CreateYourRacePanel.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "hub/lists/RaceBrowser.h"
#include "journeys/LostAnswer.h"
#include "messaging/mail/EmailUiElement.h"
#include "server/Cards.h"
#include "server/farm/LendingOffice.h"
#include "server/profile/SampleStable.h"
#include "support/Lender.h"

using namespace Trovenna;

namespace {

/// The answers to what a player buys, wins and does for their horses.
struct LostAnswerJourney : LostAnswer, testing::WithParamInterface<LostAnswer::DeedOf<LostAnswerJourney>> {
    // Looks the rows up at each call. Pointers from an earlier call go stale once the list makes
    // its rows anew, so they shouldn't be kept across a reload.
    static auto Mails() { return On<Rows<EmailUiElement>>("_emailElements").All(); }
    // Tells a gift still to be claimed from one that has been; the deed picks its mail by it and
    // the table counts by it.
    static bool HasGift(const EmailUiElement* mail) { return mail->giftMark.IsShown(); }

    // Opens the horse that the deeds on level, name and points need. The list must finish loading
    // after the search, or the tap could hit a card from before it. The experience button becoming
    // usable is the sign that the horse's own page is filled.
    void VisitLearner() {
        server::SampleStable(server->World()).Add();
        Enter("ana");
        Tap("m_btnUserProfile");
        Await([] { return On<InputField>("horses.search").IsShown(); });
        Type("horses.search", server::SampleStable::Learner);
        Press("horses.btnSearch");
        Await([] { return !On<PagedListBase>("horses.list").IsLoading(); });
        Tap("card.button");
        Await([] { return On<Button>("horse.m_btnExp").IsUsable(); });
    }

    // The deeds

    void ABoosterIsBought() {
        Enter("ana");
        Press("m_btnShopAP");
        Await([] { return !On<PagedListBase>("items").IsLoading() && Shopper::Card(0); });
        Shopper::TapCard(0);
        Answer("ShopItemInformationPopup", "btnBuy");
        // The amount is raised before buying. Afterwards the table expects the field to be empty
        // and btnAdd usable, so the finished purchase can't be sent again by a further tap on buy.
        Answer("ShopBuyItemPopup", "btnAdd");
        Answer("ShopBuyItemPopup", "btnBuyAmount");
        Answer("MessegerPopup2", "m_btnOk");
    }

    void TalinIsExchanged() {
        Enter("ana");
        Press("m_btnExchange");
        // 100 TALIN bring 100 ORVA, so Ana's 1500 become the 1600 that the menu must show.
        Type("input", "100");
        Answer("ExchangePopup", "btnExchange");
        Answer("MessegerPopup", "m_btnOk");
    }

    void ADopingIsGiven() {
        Enter("ana");
        const server::Horse horse = State().horses.OwnedBy(player.id).first();
        // The signal stands in for a tap on the first PLUS slot of the horse, so its page needn't
        // be opened. The table then expects one booster less, counted over all her stacks.
        Signals::Get<OnDopingSlotTapped>().Dispatch({horse.id, BoostSlotType::PLUS, 0, {}});
        Await([] { return Shopper::Card<DopingElement>(0); });
        Shopper::TapCard<DopingElement>(0);
        Answer("DopingSelectItemPopup", "btnUse");
        Answer("DopingUseItemPopup", "btnUse");
    }

    void AHorseRecovers() {
        Enter("ana");
        // The popup is opened directly further down, so nothing else makes sure that the energy
        // prices have arrived.
        Await([] { return ItemController::Instance()->GetEnergyMasterData(RecoverType::FULL).has_value(); });
        // The seventh horse, so the sample must give Ana at least seven. One hour of recovery
        // brings it to the "1 / 100" in the table.
        const server::Horse tired = State().horses.OwnedBy(player.id)[6];
        auto energy = std::make_shared<EnergyRecoverProperties>();
        energy->HorseData = std::make_shared<HorseDetailData>(server::Cards(server->World()).Detail(tired));
        OpenPopup(ScreenIds::EnergyRecoverPopup, energy);
        Answer("EnergyRecoverPopup", "btnRecover1h");
        Answer("MessegerPopup2", "m_btnOk");
    }

    void AHorseIsRaised() {
        VisitLearner();
        Tap("horse.m_btnExp");
        Answer("ExpPopup", "m_btnLevelUp");
        Answer("MessegerPopup", "m_btnOk");
    }

    void AHorseIsRenamed() {
        VisitLearner();
        Tap("horse.m_btnEditHorseName");
        Await([] { return Popup() == "ChangeHorseNamePopUp"; });
        // The table checks the end of the name, as the label may have something before the "007".
        Type("m_inputName", "007");
        Answer("ChangeHorseNamePopUp", "m_btnOk");
        Answer("MessegerPopup", "m_btnOk");
    }

    void AHorsesPointsAreReset() {
        VisitLearner();
        Tap("horse.m_btnResetHorseStatsPoint");
        // The same popup has to be confirmed twice. Answer waits for the button to be usable again
        // before the second press.
        for (int i = 0; i < 2; ++i) Answer("ResetHorseStatsPointPopup", "_btnConfirm");
    }

    void ARaceIsEntered() {
        // 100 hours in milliseconds, 360,000,000. The race opens now and all later stages lie that
        // far ahead, so it can't close for entries while the journey runs.
        const qint64 start = clock.Now() + 100 * 3'600'000LL;
        server::Race race{.name = "Journey Cup",
                          .region = "TOKYO",
                          .distance = 1000,
                          .field = "TURF",
                          .entryFee = 10,
                          .minGate = 2,
                          .maxGate = 12,
                          .course = "TOKYO",
                          .openAt = clock.Now(),
                          .schedulingAt = start,
                          .waitingAt = start,
                          .startAt = start,
                          .endAt = start};
        const int id = State().races.Add(race);
        Enter("ana");
        // The detail comes from the server's own route, so the window gets the same data as it
        // would in play, without a walk through the lists.
        const auto detail = ReadRecord<RaceDetailResponse>(Get("/races/" + QString::number(id)).text).data;
        Show<OnShowMainMenuRaceDetailWindow>({detail, false, true});
        Play(1, 0.05);
        On<List<GateHorseElement>>("gates").LiveCells().back()->m_btnClick.Press();  // bots begin elsewhere
        Tap("btnSelect");
        Answer("MessegerPopup", "m_btnOk");
    }

    void ARaceIsCreated() {
        Enter("ana");
        Press("m_btnShowCreateRaceUI");
        Tap("btnNewRace");
        Type("form._ipfRaceName", "Harvest Cup");
        Tap("form._btnCreateRace");
        Answer("MessegerPopup2", "m_btnOk");
    }

    void AGiftIsClaimed() {
        Enter("ana");
        Tap("m_btnEmail");
        // The page button is usable again once the mails have come. Sorting and changing the tab
        // each ask for them anew, so the wait is repeated after both.
        Await([] { return On<Button>("paging.page1.m_pgBtn").IsUsable(); });
        On<DropDown>("sortDropDown").Choose(1);
        Await([] { return On<Button>("paging.page1.m_pgBtn").IsUsable(); });
        On<Toggle>("tabEvent.toggle").Press();
        Await([] {  // the second answer makes the rows anew
            return On<Button>("paging.page1.m_pgBtn").IsUsable() && std::ranges::any_of(Mails(), HasGift);
        });
        // The list is kept in a variable because the iterator from find_if points into it. Taking
        // the result without comparing it to the end is allowed here, since the wait above has
        // seen a gift.
        const auto mails = Mails();
        EmailUiElement* gift = *std::ranges::find_if(mails, HasGift);
        gift->_btnClickToCheck.Press();
        // The mail needs a moment to open before its claim button can be pressed.
        Play(1, 0.05);
        gift->_btnClaim.Press();
    }

    void AHorseIsRented() {
        const int ana = State().accounts.FindByEmail(server::SampleData::Email)->id;
        const server::Horse horse = State().horses.OwnedBy(ana).first();
        // Ana's offer is made on the server first. The horse is read again after the transfer,
        // because the offer needs its new state. The one price, 3 days for 5, is the one Jin picks
        // at place 0 and the 5 that the table takes off.
        server::LendingOffice office(server->World());
        office.Transfer(ana, horse, server::LendingOffice::Way::In);
        office.Offer(ana, State().horses.Find(horse.id).value(), {.prices = {{3, 5}}});
        Enter("jin");
        Tap("m_btnLending");
        Await([] { return Lender::Shown() == "LIST" && !Lender::Market().gridView.IsLoading(); });
        Lender::CardAt(0).card.button.Press();
        Await([] { return Lender::Shown() == "DETAIL ON MARKET"; });
        Lender::Contract().durationParent.At(0)->tgDuration.Press();
        Tap("btnBorrow");
        Answer("LendingBorrowPopup", "btnApprove");
    }
};

// The change is compared exactly, so it should be a number that a double holds without rounding,
// such as 1.5 or 12.5. The checks of the screen run again and again until they hold, so they must
// do nothing but look.
const LostAnswerJourney::ParamType Deeds[] = {
    {&LostAnswerJourney::ABoosterIsBought, "/booster-shops/buy", "ORVA_NEW", -1.5,
     [] {
         return Player::On<InputField>("inputAmount").GetText().isEmpty() &&
                Player::On<Button>("btnAdd").IsUsable();
     }},
    {&LostAnswerJourney::TalinIsExchanged, "/swap-etoken", "ORVA_NEW", 100,
     [] { return Player::Read("m_textCoin") == "1600"; }},
    {&LostAnswerJourney::ADopingIsGiven, "/boost", LostAnswer::Boosters, -1,
     [] { return Player::Popup().isEmpty(); }},
    {&LostAnswerJourney::AHorseRecovers, "/energy", "ORVA_NEW", -1.5,
     [] { return Player::Read("txtEnergy") == "1 / 100"; }},
    {&LostAnswerJourney::AHorseIsRaised, "/level-up", "ORVA_NEW", -140,
     [] { return Player::Read("horse.m_textUserLevel") == "Level 15"; }},
    {&LostAnswerJourney::AHorseIsRenamed, "/update-name", "ORVA_NEW", -50,
     [] { return Player::Read("horse.m_textHorseName").endsWith("007"); }},
    {&LostAnswerJourney::AHorsesPointsAreReset, "/reset-stats", "TALIN_NEW", -20,
     [] { return Player::Read("horse.stats.m_textRemainingPoints").section(u' ', 1).toInt() > 5; }},
    {&LostAnswerJourney::ARaceIsEntered, "/enter", "ORVA_NEW", -10,
     [] { return Player::On<Button>("bar.btnCancel").IsShown(); }},
    {&LostAnswerJourney::ARaceIsCreated, "/user-created/race/create", "ORVA_NEW", -5,
     [] {
         return !Player::On<CreateYourRacePanel>("form").IsShown() &&
                Player::On<RaceBrowser>("races").rows.Count() == 1;
     }},
    {&LostAnswerJourney::AGiftIsClaimed, "/claim", "ORVA_NEW", 50,
     [] {
         // Both mails stay in the list, and one of the two gifts is left.
         return LostAnswerJourney::Mails().size() == 2 &&
                std::ranges::count_if(LostAnswerJourney::Mails(), LostAnswerJourney::HasGift) == 1;
     }},
    {&LostAnswerJourney::AHorseIsRented, "/rent", "ORVA_NEW", -5,
     [] { return Lender::Shown() == "DETAIL BORROWED" && Player::Popup().isEmpty(); }},
};

}  // namespace

// A deed sent twice shows in the purse: the booster must leave 1500 - 1.5 = 1498.5, while paying
// again would leave 1497.
TEST_P(LostAnswerJourney, GameAndServerAgreeAndNothingIsPaidTwice) {
    LoseTheAnswerTo(GetParam());
}

// The name of a test is the path's small letters and the row's number, so row 8 becomes
// "usercreatedracecreate8". A row put in between renumbers those after it.
INSTANTIATE_TEST_SUITE_P(Deeds, LostAnswerJourney, testing::ValuesIn(Deeds),
                         LostAnswer::NameOf<LostAnswerJourney>);
