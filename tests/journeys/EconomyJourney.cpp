/*
 * Plays the shop, the exchange, the wallet and the care of horses from sign-in to the final
 * balance, with the real server behind them. A test signs in as a sample account, goes from popup
 * to popup with Await and Tap, answers the wallet's requests where there are any, and then
 * compares toasts, balances and the server's own state. Order matters: a popup has to be in front
 * before its button is pressed, and the starting balances have to be loaded before a sum is
 * checked.
 */
#include "app/GameScenes.h"
#include "core/GameApp.h"
#include "economy/items/ItemController.h"
#include "journeys/ServedGame.h"
#include "kit/Navigation.h"
#include "kit/PagedListBase.h"
#include "kit/horse/Dopings.h"
#include "server/Cards.h"
#include "support/Shopper.h"

using namespace Trovenna;
using namespace Trovenna::Shopper;

namespace {

/// Buying, selling, exchanging and feeding, with the real server and its wallet at the other end.
struct EconomyJourney : ServedGame, Player {
    void SetUp() override {
        DefineScenes(game.world.scenes);
        game.world.scenes.Load("SplashScene");
    }

    template <class Condition>
    bool Sees(Condition condition) {
        // Small steps of 0.05, so that a short-lived toast or popup isn't stepped over.
        return PlayUntil(condition, 300, 0.05);
    }
    void Await(const QString& popup) {
        // Throws instead of asserting, so that a test stops here even when the call is nested in a
        // helper or lambda.
        if (!Sees([&] { return Popup() == popup; }))
            throw std::runtime_error(("No " + popup + " but " + Popup() + ' ' + Message()).toStdString());
    }
    void Tap(const QString& popup, const QString& button) {
        Await(popup);
        Play(0.4, 0.05);
        Front(button).Press();
    }
    bool Toasts(const QString& text) {
        return Sees([&] { return Toast().startsWith(text); });
    }
    bool Holds(const QString& currency, double amount) {
        const GameApp& app = *GameApp::Instance();
        // The two amounts are added, so a test needn't know whether a currency is held as a
        // resource or as a token.
        return Sees(
            [&] { return app.GetResourcesAmount(currency) + app.GetTokenAmount(currency) == amount; });
    }
    void OpenFirstCard() {
        ASSERT_TRUE(Sees([] { return !On<PagedListBase>("items").IsLoading() && Card(0); }));
        TapCard(0);
    }

    void SignInAs(const QString& name, bool byWallet) {
        // Kept for the later steps: the wallet's address, the horses and the server's balances are
        // looked up by it.
        account = State().accounts.FindByEmail(name + "@trovenna.example").value();
        ASSERT_TRUE(Sees([] { return Scene() == "Login"; }));
        Play(1, 0.05);
        if (byWallet) {
            Press("m_btnLoginMetamask");
            DecideInWallet(account.address, "approve");
        } else {
            // The form may be hidden behind this button or already be open.
            if (On<Button>("m_btnLoginUsername").IsShown()) Press("m_btnLoginUsername");
            Type("m_inputEmail", account.email);
            Type("m_inputPassword", server::SampleData::Password);
            Press("m_btnLogin");
        }
        ASSERT_TRUE(Sees([] { return Message().contains("sync your NFT collection"); }));
        Press("m_btnCancel");
        ASSERT_TRUE(Sees([] { return Scene() == "MainMenu" && IsHome(); }));
        // Both sample players start with 240 SEKO; seeing it shows that the balances have arrived.
        ASSERT_TRUE(Holds("SEKO", 240));
    }
    static bool IsHome() {
        // The loaded scene isn't enough, as the panel itself may not be open yet.
        return std::ranges::any_of(World::Current().FindAll<IPanelController>(), [](const auto* panel) {
            return panel->ScreenId() == "MainMenuStreamPanel" && panel->IsOpen();
        });
    }
    HorseDetailData Horse(int index) {
        // Reads the server's state anew at each call, so a change made by the last step is seen.
        return server::Cards(server->World()).ShownTo(account, State().horses.OwnedBy(account.id)[index]);
    }

    server::Account account;
};

}  // namespace

TEST_F(EconomyJourney, ByPasswordSheFillsAStackButBuysNoArmour) {
    SignInAs("ana", false);
    Press("m_btnShopAP");
    OpenFirstCard();
    Tap("ShopItemInformationPopup", "btnBuy");
    ASSERT_TRUE(Sees([] { return On<Button>("btnMax").IsInteractable(); }));
    Press("btnMax");
    EXPECT_EQ(On<InputField>("inputAmount").GetText(), "9");
    Tap("ShopBuyItemPopup", "btnBuyAmount");
    Tap("MessegerPopup2", "m_btnOk");
    EXPECT_TRUE(Toasts("Buy item successfully!"));
    // Nine pieces at 1.5 take 13.5 from the 1500 she starts with.
    EXPECT_TRUE(Holds("ORVA_NEW", 1486.5));

    TapMenu("buy.armor");
    EXPECT_TRUE(Sees([] { return Message().contains("Please login by MetaMask"); }));
}

TEST_F(EconomyJourney, SheExchangesAllHerWholeTalin) {
    SignInAs("ana", false);
    Press("m_btnExchange");
    // More than she has: the offer is cut to her 820 TALIN, which turn 1500 ORVA into 2320.
    Type("input", "900");
    Tap("ExchangePopup", "btnExchange");
    EXPECT_EQ(Message(), "Information: Do you want to exchange 820 TALIN to 820 ORVA?");
    Tap("MessegerPopup", "m_btnOk");
    EXPECT_TRUE(Toasts("Transaction succesful."));
    EXPECT_TRUE(Holds("ORVA_NEW", 2320));
}

TEST_F(EconomyJourney, AnaSellsAHelmAndJinBuysIt) {
    SignInAs("ana", true);
    Press("m_btnShopAP");
    TapMenu("inventory");
    OpenFirstCard();
    const int token = Read("item.txtId").toInt();
    Tap("ShopItemInformationPopup", "btnSell");
    // The price grows digit by digit, as a player would type it, and the texts must fit the last
    // one: of 100 the fee takes 5, which leaves her 95.
    for (const char* price : {"1", "10", "100"}) Type("_ipfSellPrice", price);
    EXPECT_EQ(Read("txtFee") + Read("txtReceive"), "5  <sprite=3>95  <sprite=3>");
    Tap("ShopSellItemPopup", "btnOffer");
    Tap("MessegerPopup2", "m_btnOk");
    DecideInWallet(account.address, "approve");
    ASSERT_TRUE(Toasts("Transaction successful."));
    // Jin's purchase ends with the same toast, so Ana's must be gone first.
    ASSERT_TRUE(Sees([] { return Toast().isEmpty(); }));

    GameApp::Instance()->ChangeScene("Login");
    SignInAs("jin", true);
    Press("m_btnShopAP");
    TapMenu("buy.armor");
    OpenFirstCard();
    ASSERT_EQ(Read("item.txtId").toInt(), token);
    Tap("ShopItemInformationPopup", "btnBuy");
    Tap("MessegerPopup2", "m_btnOk");
    DecideInWallet(account.address, "approve");
    ASSERT_TRUE(Toasts("Transaction successful."));
    // He pays the full price of 100 out of 240; the fee is the seller's.
    EXPECT_TRUE(Holds("SEKO", 140));
    EXPECT_EQ(State().items.Find(token)->ownerId, account.id);
}

TEST_F(EconomyJourney, AClaimRefusedInTheWalletCostsNothing) {
    SignInAs("ana", true);
    Press("m_btnBalance");
    Order("/adverts", R"({"email":"ana@trovenna.example","claim":true})");
    Press("ORVA_TO_SEKO");
    Await("MessegerPopup2");
    EXPECT_TRUE(Message().startsWith("Watch an Ad to Continue"));
    Tap("MessegerPopup2", "m_btnCancel");

    // With claim true the button led to the question about the advert; with false it leads
    // straight to the exchange.
    Order("/adverts", R"({"email":"ana@trovenna.example","claim":false})");
    Press("ORVA_TO_SEKO");
    Await("ExchangePopup");
    Type("input", "50");
    Tap("ExchangePopup", "btnWithdraw");
    Tap("MessegerPopup", "m_btnOk");
    DecideInWallet(account.address, "refuse");
    ASSERT_TRUE(Toasts("Your transaction was unsuccessful."));
    EXPECT_EQ(State().accounts.Balance(account.id, server::Accounts::Purse::InGame, "ORVA_NEW"), 1500);
    EXPECT_EQ(Read("txtOrva") + ' ' + Read("txtSeko"), "1500 240");
    EXPECT_TRUE(On<Button>("ORVA_TO_SEKO").IsInteractable());
}

TEST_F(EconomyJourney, OneSlotIsFilledChangedAndEmptied) {
    SignInAs("ana", false);
    const auto tapSlot = [&] {
        // Reads the horse again at each tap, since the slot's present content decides whether the
        // selection or the information popup opens.
        const HorseDetailData horse = Horse(0);
        Signals::Get<OnDopingSlotTapped>().Dispatch(
            {horse.id, BoostSlotType::PLUS, 0, Dopings::GetEquippedDopingBySlot(BoostSlotType::PLUS, horse)});
    };
    const auto use = [&](int index) {
        Await("DopingSelectItemPopup");
        TapCard<DopingElement>(index);
        Tap("DopingSelectItemPopup", "btnUse");
        Tap("DopingUseItemPopup", "btnUse");
    };
    tapSlot();
    use(0);
    ASSERT_TRUE(Toasts("Use doping successfully!"));
    tapSlot();
    Tap("DopingItemInformationPopup", "btnChange");
    use(1);
    ASSERT_TRUE(Toasts("Change doping successfully!"));
    tapSlot();
    Tap("DopingItemInformationPopup", "btnRemove");
    ASSERT_TRUE(Toasts("Remove doping successfully!"));
    EXPECT_TRUE(Horse(0).boost_items_equipped.isEmpty());
}

TEST_F(EconomyJourney, ATiredHorseRecoversForMoneyAndByABooster) {
    SignInAs("ana", false);
    const auto open = [&] {
        auto energy = std::make_shared<EnergyRecoverProperties>();
        // A copy as of now, so the popup opened the second time knows the energy already
        // recovered.
        energy->HorseData = std::make_shared<HorseDetailData>(Horse(6));
        OpenPopup(ScreenIds::EnergyRecoverPopup, energy);
    };
    open();
    // The popup may open before the master data are there, so the button is pressed once they have
    // come.
    ASSERT_TRUE(Sees([] { return ItemController::Instance()->GetEnergyMasterData(RecoverType::FULL); }));
    Tap("EnergyRecoverPopup", "btnRecover1h");
    Tap("MessegerPopup2", "m_btnOk");
    ASSERT_TRUE(Toasts("You have successfully recovered your horse's energy"));
    // One hour's recovery costs 1.5 of the 1500.
    EXPECT_TRUE(Holds("ORVA_NEW", 1498.5));
    EXPECT_EQ(Horse(6).current_energy, 1);

    open();
    Tap("EnergyRecoverPopup", "btnList");
    Await("DopingSelectItemPopup");
    TapCard<DopingElement>(1);
    Tap("DopingSelectItemPopup", "btnUse");
    Tap("MessegerPopup2", "m_btnOk");
    EXPECT_TRUE(Sees([&] { return Horse(6).current_energy == 100; }));
}
