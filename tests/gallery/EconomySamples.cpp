// Items, the shop and the exchange.
#include "core/GameApp.h"
#include "economy/items/ItemProperties.h"
#include "gallery/SignIn.h"
#include "kit/Navigation.h"
#include "routes/EconomyRoutes.h"
#include "support/SampleItems.h"
#include "support/Shopper.h"

using namespace Trovenna;
using namespace Trovenna::Shopper;

namespace {

// The wallet flag is set before the token is asked for, and the short run afterwards leaves time
// for the answer to arrive.
void SignInByWallet(TestGame& game) {
    Gallery::SignIn(game);
    GameApp::Instance()->IsLoginViaWallet = true;
    GameApp::Instance()->GetUserToken();
    game.Run(0.2);
}

/// A sample of the popup that `fill` prepares.
template <class Properties>
Sample PopupSample(const QString& name, const ScreenId<Properties>& id,
                   std::function<void(TestGame&, Properties&)> fill) {
    // The properties are made inside the closure, so each run starts with fresh ones. Since fill
    // runs before OpenPopup and also gets the game, it can set the popup's data, the server's
    // answers, or both.
    return {"economy-" + name, [=](TestGame& game) {
                SignInByWallet(game);
                auto properties = std::make_shared<Properties>();
                fill(game, *properties);
                OpenPopup(id, properties);
            }};
}

// Signs in, prepares the offers and the menu to start with, and only then presses the shop's
// button, since the shop needs both when it opens. A count of 0 skips the loop and serves an empty
// list.
void OpenShop(TestGame& game, ShopMenu start, int count) {
    SignInByWallet(game);
    QList<ItemShopRecord> offers;
    // Prices grow with n, so the cards differ: booster 2 costs 3, while piece 2 costs 50 and piece
    // 4 costs 200. Among the pieces every third one, where n % 3 is 0, is priced in TALIN_NEW and
    // the others in SEKO.
    for (int n = 1; n <= count; ++n)
        offers << (start == ShopMenu::ENERGY ? BoosterOffer(n, n * 1.5, "ORVA_NEW")
                                             : PieceOffer(n, n * n * 12.5, n % 3 ? "SEKO" : "TALIN_NEW"));
    game.http->Always("/item-shops", 200, PageOf<ItemShopResponse>(offers, 3));
    GameApp::Instance()->ShopStartMenu = start;
    Player::Press("m_btnShopAP");
    game.Run(1);
}

// Taps the card at an index that counts from 0, and waits half a second so that the popup is in
// front before one of its buttons is pressed. An empty button name leaves the popup as it opened.
void LookAt(TestGame& game, int index, const QString& button = {}) {
    TapCard(index);
    game.Run(0.5);
    if (!button.isEmpty()) Front(button).Press();
    game.Run(0.5);
}

Samples ShopSamples() {
    return {
        {"economy-shop", [](TestGame& game) { OpenShop(game, ShopMenu::HEAD, 20); }},
        {"economy-shop-empty", [](TestGame& game) { OpenShop(game, ShopMenu::ENERGY, 0); }},
        {"economy-shop-no-wallet",
         [](TestGame& game) {
             OpenShop(game, ShopMenu::ENERGY, 0);
             // OpenShop signs in by wallet and sets this flag, so it can be cleared only
             // afterwards. The menu tap then meets a player without a wallet, and Cancel closes
             // what that brings up.
             GameApp::Instance()->IsLoginViaWallet = false;
             TapMenu("buy.skin");
             game.Run(0.5);
             Front("m_btnCancel").Press();
         }},
        {"economy-shop-search",
         [](TestGame& game) {
             OpenShop(game, ShopMenu::ENERGY, 20);
             Player::Press("btnSearch");
         }},
        {"economy-shop-offer",
         [](TestGame& game) {
             OpenShop(game, ShopMenu::HEAD, 20);
             LookAt(game, 3);
         }},
        {"economy-shop-buy",
         [](TestGame& game) {
             OpenShop(game, ShopMenu::ENERGY, 20);
             // Offer 3 is the card at index 2, because offers are numbered from 1 and cards from
             // 0. The two numbers have to change together, and the answer must be there before the
             // button asks for it.
             game.http->Always("/booster-shops/check/3", 200, "990");
             LookAt(game, 2, "btnBuy");
             Player::Press("btnMax");
         }},
        {"economy-shop-sell",
         [](TestGame& game) {
             OpenShop(game, ShopMenu::ENERGY, 0);
             // The player's own pieces come from another address than the offers, so the shop can
             // open empty here. This answer must be set before the inventory is opened.
             game.http->Always("/items/users/weapons", 200, PageOf<WeaponResponse>({SamplePiece(5)}));
             TapMenu("inventory");
             game.Run(0.5);
             LookAt(game, 0, "btnSell");
             // The price passes through 1, 10 and 100, the texts that stand in the field as a
             // player types it digit by digit.
             for (const char* price : {"1", "10", "100"}) Player::Type("_ipfSellPrice", price);
         }},
        {"economy-balance",
         [](TestGame& game) {
             SignInByWallet(game);
             Player::Press("m_btnBalance");
         }},
        {"economy-exchange",
         [](TestGame& game) {
             SignInByWallet(game);
             OpenPopup(ScreenIds::ExchangePopup,
                       std::make_shared<ExchangeProperties>(BalanceType::ORVA_TO_SEKO));
             Player::Type("input", "1200.5");
         }},
    };
}

Samples ItemSamples() {
    using Details = DopingItemInformationProperties;
    const QString details = ScreenIds::DopingItemInformationPopup;
    return {
        PopupSample<EnergyRecoverProperties>("energy", ScreenIds::EnergyRecoverPopup,
                                             [](TestGame&, auto& popup) {
                                                 popup.HorseData =
                                                     std::make_shared<HorseDetailData>(SampleHorse(2));
                                             }),
        PopupSample<DopingSelectItemProperties>("doping-choice", ScreenIds::DopingSelectItemPopup,
                                                [](TestGame&, auto& popup) {
                                                    // Runs from 1 to 12, which gives twelve different
                                                    // stacks.
                                                    for (int n = 1; n < 13; ++n)
                                                        popup.BoostResponse.records << SampleStack(n);
                                                }),
        PopupSample<DopingSelectItemProperties>("doping-choice-empty", ScreenIds::DopingSelectItemPopup,
                                                [](TestGame&, auto&) {}),
        PopupSample<DopingUseItemProperties>(
            "doping-amount", ScreenIds::DopingUseItemPopup,
            [](TestGame&, auto& popup) { popup.Data.Record = SampleStack(3); }),
        PopupSample<WeaponSelectPopupProperties>(
            "armour-choice", ScreenIds::WeaponSelectPopup,
            [](TestGame& game, auto&) {
                // The properties stay untouched here because the choice is served over HTTP.
                // PopupSample calls this before it opens the popup, so the answer is ready in
                // time.
                game.http->Always(
                    "/weapons", 200,
                    PageOf<WeaponResponse>({SamplePiece(1), SamplePiece(2), SamplePiece(3)}, 2));
            }),
        PopupSample<ArmorSkinInfoPopupProperties>("worn", ScreenIds::ArmorSkinInfoPopup,
                                                  [](TestGame&, auto& popup) {
                                                      popup.listWeaponData = {SamplePiece(4)};
                                                      popup.position = {1700, 800};
                                                  }),
        PopupSample<Details>("details-doping", ScreenIds::DopingItemInformationPopup,
                             [](TestGame&, auto& popup) {
                                 popup.Data.Record = SampleStack(3);
                                 popup.IsChangeFromOrigin = true;
                             }),
        PopupSample<Details>("details-ticket", ScreenIds::DopingItemInformationPopup,
                             [](TestGame& game, auto& popup) {
                                 // emplace creates the record inside the popup's properties and
                                 // returns a reference to it, so the lines below fill the popup's
                                 // own ticket and not a copy.
                                 TicketRecord& ticket = popup.TicketRecord.emplace();
                                 ticket.name = "Gold Ticket";
                                 ticket.description = "The finer its metal, the rarer the prize.";
                                 ticket.img = PictureAddress("ticket/GOLD.png");
                                 QFile picture(":/assets/icons/ticket/GOLD.png");
                                 // Serves the picture from the program's resources under the same
                                 // path that the ticket's address ends with. If the resource
                                 // cannot be opened, no answer is registered for it.
                                 if (picture.open(QIODevice::ReadOnly))
                                     game.http->Always("/ticket/GOLD.png", 200, picture.readAll());
                                 ticket.quantity = 3;
                             }),
    };
}

// Two rooms in one declaration, constructed from left to right, so the shop's samples are
// registered before the items'.
const Gallery::Room shop(ShopSamples), items(ItemSamples);

}  // namespace
