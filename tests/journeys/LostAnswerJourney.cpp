#include "core/GameApp.h"
#include "economy/items/ItemController.h"
#include "engine/controls/Rows.h"
#include "engine/controls/Toggle.h"
#include "guild/form/GuildForm.h"
#include "hub/create/CreateYourRacePanel.h"
#include "hub/detail/MainMenuRaceDetailWindow.h"
#include "hub/lists/RaceBrowser.h"
#include "journeys/MenuJourney.h"
#include "messaging/mail/EmailUiElement.h"
#include "server/Cards.h"
#include "server/farm/LendingOffice.h"
#include "server/guild/SampleGuilds.h"
#include "server/guildvault/stock/SampleVault.h"
#include "server/profile/SampleStable.h"
#include "support/Lender.h"
#include "support/Shopper.h"
#include "support/VaultKeeper.h"

using namespace Trovenna;

namespace {

struct LostAnswer : MenuJourney {
    static auto Mails() { return On<Rows<EmailUiElement>>("_emailElements").All(); }
    static bool HasGift(const EmailUiElement* mail) { return mail->giftMark.IsShown(); }

    void Enter(const QString& name) {
        player = State().accounts.FindByEmail(name + "@trovenna.example").value();
        for (const char* currency : {"ORVA_NEW", "TALIN_NEW", "SEKO"}) before[currency] = Has(currency);
        EnterMenu(player.email);
    }
    void Await(const std::function<bool()>& condition) {
        if (!Sees(condition)) throw std::runtime_error(("It didn't come about. " + Message()).toStdString());
    }
    /// In the popup in front.
    void Answer(const QString& popup, const QString& button) {
        Await([&] { return Popup() == popup && Shopper::Front(button).IsUsable(); });
        Play(0.4, 0.05);
        Shopper::Front(button).Press();
    }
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
    void EnterGuild(const QString& name) {
        server::SampleVault(server->World()).Add();
        Enter(name);
        Tap("btnGuild");
        Await([] { return On<Control>("goContent").IsShown(); });
    }

    // The deeds, up to the last tap

    void ABoosterIsBought() {
        Enter("ana");
        Press("m_btnShopAP");
        Await([] { return !On<PagedListBase>("items").IsLoading() && Shopper::Card(0); });
        Shopper::TapCard(0);
        Answer("ShopItemInformationPopup", "btnBuy");
        Answer("ShopBuyItemPopup", "btnAdd");
        Answer("ShopBuyItemPopup", "btnBuyAmount");
        Answer("MessegerPopup2", "m_btnOk");
    }

    void TalinIsExchanged() {
        Enter("ana");
        Press("m_btnExchange");
        Type("input", "100");
        Answer("ExchangePopup", "btnExchange");
        Answer("MessegerPopup", "m_btnOk");
    }

    void SekoIsDeposited() {
        Enter("ana");
        GameApp::Instance()->IsLoginViaWallet = true;
        Press("m_btnBalance");
        Tap("SEKO_TO_ORVA");
        Type("input", "2");
        Answer("ExchangePopup", "btnDeposit");
        Answer("MessegerPopup", "m_btnOk");
        DecideInWallet(player.address);
    }

    void AHorseRecovers() {
        Enter("ana");
        Await([] { return ItemController::Instance()->GetEnergyMasterData(RecoverType::FULL).has_value(); });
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
        Type("m_inputName", "007");
        Answer("ChangeHorseNamePopUp", "m_btnOk");
        Answer("MessegerPopup", "m_btnOk");
    }

    void AHorsesPointsAreReset() {
        VisitLearner();
        Tap("horse.m_btnResetHorseStatsPoint");
        for (int i = 0; i < 2; ++i) Answer("ResetHorseStatsPointPopup", "_btnConfirm");
    }

    void ARaceIsEntered() {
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
        Await([] { return On<Button>("paging.page1.m_pgBtn").IsUsable(); });
        On<DropDown>("sortDropDown").Choose(1);
        Await([] { return On<Button>("paging.page1.m_pgBtn").IsUsable(); });
        On<Toggle>("tabEvent.toggle").Press();
        Await([] {  // the second answer makes the rows anew
            return On<Button>("paging.page1.m_pgBtn").IsUsable() && std::ranges::any_of(Mails(), HasGift);
        });
        const auto mails = Mails();
        EmailUiElement* gift = *std::ranges::find_if(mails, HasGift);
        gift->_btnClickToCheck.Press();
        Play(1, 0.05);
        gift->_btnClaim.Press();
    }

    void AHorseIsRented() {
        const int ana = State().accounts.FindByEmail(server::SampleData::Email)->id;
        const server::Horse horse = State().horses.OwnedBy(ana).first();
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

    void AGuildIsFounded() {
        server::SampleGuilds(server->World()).Add();
        Enter("jin");
        Tap("btnGuild");
        Tap("_btnCreateGuild");
        Await([] { return On<GuildForm>("form").IsShown(); });
        Type("form._ipfGuildName", "Seven");
        Type("form._ipfGuildTag", "007");
        Type("form._ipfGuildDescription", QString(60, 'x'));
        On<Toggle>("form._toggleSystemPolicy").Press();
        Tap("_btnCreate");
        Answer("MessegerPopup2", "m_btnOk");
    }

    void AGuildIsUpgraded() {
        EnterGuild("gil");
        Tap("btnGoUpgradeGuildScreen");
        Tap("settingUpgrade._btnEdit");
        Tap("settingUpgrade._btnUpgrade");
        Answer("MessegerPopup2", "m_btnOk");
    }

    void CoinsAreGivenToAGuild() {
        EnterGuild("kai");
        Tap("btnGuildVault");
        Await([] { return !VaultKeeper::Vault()._guildVaultSettingScrollView.IsLoading(); });
        VaultKeeper::Vault()._tgCoin.Press();
        Await([] { return !VaultKeeper::Vault()._guildVaultSettingScrollView.IsLoading(); });
        VaultKeeper::Vault()._btnDonate.Press();
        VaultKeeper::Donation().coins._ipfInputDonation.Type("12.5");
        VaultKeeper::Donation()._btnDonate.Press();
        Answer("GuildConfirmDonationPopup", "_btnYes");
    }

    // What comes of them

    double Has(const QString& currency) {
        using Purse = server::Accounts::Purse;
        return State().accounts.Balance(player.id, currency == "SEKO" ? Purse::Wallet : Purse::InGame,
                                        currency);
    }
    /// Whether the game shows what the server has booked.
    bool Agrees() {
        const GameApp& app = *GameApp::Instance();
        return app.GetResourcesAmount("ORVA_NEW") == Has("ORVA_NEW") &&
               app.GetResourcesAmount("TALIN_NEW") == Has("TALIN_NEW") &&
               app.GetTokenAmount("SEKO") == Has("SEKO");
    }

    server::Account player;
    QHash<QString, double> before;  ///< what they had
};

/// Something that costs or pays.
struct Deed {
    void (LostAnswer::*act)();
    QString path;  ///< of the request whose answer is lost
    QString currency;
    double change;                  ///< of the player's balance
    std::function<bool()> isShown;  ///< by what is open afterwards
};

const Deed Deeds[] = {
    {&LostAnswer::ABoosterIsBought, "/booster-shops/buy", "ORVA_NEW", -1.5,
     [] {
         return Player::On<InputField>("inputAmount").GetText().isEmpty() &&
                Player::On<Button>("btnAdd").IsUsable();
     }},
    {&LostAnswer::TalinIsExchanged, "/swap-etoken", "ORVA_NEW", 100,
     [] { return Player::Read("m_textCoin") == "1600"; }},
    {&LostAnswer::SekoIsDeposited, "/lending/chain/check-nonce", "SEKO", -2,
     [] { return Player::Read("txtSeko") == "238" && Player::On<Button>("SEKO_TO_ORVA").IsUsable(); }},
    {&LostAnswer::AHorseRecovers, "/energy", "ORVA_NEW", -1.5,
     [] { return Player::Read("txtEnergy") == "1 / 100"; }},
    {&LostAnswer::AHorseIsRaised, "/level-up", "ORVA_NEW", -140,
     [] { return Player::Read("horse.m_textUserLevel") == "Level 15"; }},
    {&LostAnswer::AHorseIsRenamed, "/update-name", "ORVA_NEW", -50,
     [] { return Player::Read("horse.m_textHorseName").endsWith("007"); }},
    {&LostAnswer::AHorsesPointsAreReset, "/reset-stats", "TALIN_NEW", -20,
     [] { return Player::Read("horse.stats.m_textRemainingPoints").section(u' ', 1).toInt() > 5; }},
    {&LostAnswer::ARaceIsEntered, "/enter", "ORVA_NEW", -10,
     [] { return Player::On<Button>("bar.btnCancel").IsShown(); }},
    {&LostAnswer::ARaceIsCreated, "/user-created/race/create", "ORVA_NEW", -5,
     [] {
         return !Player::On<CreateYourRacePanel>("form").IsShown() &&
                Player::On<RaceBrowser>("races").rows.Count() == 1;
     }},
    {&LostAnswer::AGiftIsClaimed, "/claim", "ORVA_NEW", 50,
     [] {
         return LostAnswer::Mails().size() == 2 &&
                std::ranges::count_if(LostAnswer::Mails(), LostAnswer::HasGift) == 1;
     }},
    {&LostAnswer::AHorseIsRented, "/rent", "ORVA_NEW", -5,
     [] { return Lender::Shown() == "DETAIL BORROWED" && Player::Popup().isEmpty(); }},
    {&LostAnswer::AGuildIsFounded, "/guilds", "ORVA_NEW", -100,
     [] {
         return Player::On<Control>("goContent").IsShown() &&
                Player::Read("informationElement.txtName").endsWith("Seven");
     }},
    {&LostAnswer::AGuildIsUpgraded, "/upgrade-level", "ORVA_NEW", 0,
     [] { return Player::Read("settingUpgrade.present.level") == "Level 4"; }},
    {&LostAnswer::CoinsAreGivenToAGuild, "/donate-coins", "ORVA_NEW", -12.5,
     [] { return VaultKeeper::Donation().coins._textOwningOrva.GetText() == "1,487.5"; }},
};

}  // namespace

struct LostAnswerJourney : LostAnswer, testing::WithParamInterface<Deed> {};

TEST_P(LostAnswerJourney, GameAndServerAgreeAndNothingIsPaidTwice) {
    const Deed& deed = GetParam();
    LoseAnswerTo(deed.path);
    (this->*deed.act)();
    Answer("MessegerPopup", "m_btnOk");
    EXPECT_TRUE(Sees([&] { return Agrees() && deed.isShown(); }, 60)) << Message().toStdString();
    EXPECT_EQ(Has(deed.currency), before[deed.currency] + deed.change);
}

INSTANTIATE_TEST_SUITE_P(Deeds, LostAnswerJourney, testing::ValuesIn(Deeds), [](const auto& test) {
    return test.param.path.section(u'/', -1).remove(u'-').toStdString();
});
