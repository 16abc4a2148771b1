/*
 * Passes list requests on to the API helpers and runs the shop's deals through `m_deal`. Buying
 * checks `m_deal`, asks the player and then splits into a booster order or a piece transaction;
 * selling and cancelling carry their question in the steps instead. Deals in pieces share
 * `Transaction`, whose success announces the traded token first and the changed shop second. The
 * fee percentage is fetched when the controller starts and kept for the price calculations.
 */
#include "economy/shop/ShopController.h"

#include "api/MainMenuApiHelper.h"
#include "api/ShopAPApiHelper.h"
#include "api/records/ItemRecords.h"
#include "base/FunctionUtils.h"
#include "core/GameApp.h"
#include "core/Messages.h"
#include "economy/EconomyMessages.h"
#include "engine/controls/RichText.h"
#include "engine/data/NumberText.h"
#include "kit/Texts.h"
#include "kit/deeds/Truths.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

constexpr auto PaidInGame = "TALIN_NEW";  // needs no wallet

// Takes `percent` of the price: 250 at 4 percent gives 250 * 4 / 100 = 10. A price of zero or
// below skips the calculation and yields a default Decimal.
Decimal Share(const Decimal& price, double percent) {
    return price > 0 ? (price * Decimal::FromDouble(percent) / 100).Trimmed() : Decimal();
}

/// The first currency of which the player has less than the price; none when they can pay.
QString Shortfall(const QString& currency, double price) {
    const GameApp& app = *GameApp::Instance();
    const bool isResource = currency == "TALIN" || currency == PaidInGame;
    // The price is bound as the first argument, so `exceeds(x)` calls `IsGreaterThan(price, x)`.
    const auto exceeds = std::bind_front(FunctionUtils::IsGreaterThan, price);
    if (isResource && exceeds(app.GetResourcesAmount(currency))) return currency;
    return currency != PaidInGame && exceeds(app.GetTokenAmount("SEKO")) ? "SEKO" : "";
}

void ShowChangedShop() {
    Signals::Get<OnShopChanged>().Dispatch();
}

void ShowUntitledRefusal(const QByteArray& body) {
    ShowMessage({}, ServerMessage(body));
    Signals::Get<OnOfferRefused>().Dispatch();
}

}  // namespace

void ShopController::GetItemShops(const ParameterTable& query,
                                  const CallbackFor<ItemShopResponse>& callback) {
    ShopAPApiHelper::GetItemShops(query, callback);
}

void ShopController::GetInventoryBoostItem(const ParameterTable& query,
                                           const CallbackFor<BoostResponse>& callback) {
    MainMenuApiHelper::GetBoost(query, callback);
}

void ShopController::GetInventoryWeaponItem(const ParameterTable& query,
                                            const CallbackFor<WeaponResponse>& callback) {
    MainMenuApiHelper::GetWeapon(query, callback);
}

// The fee

void ShopController::GetItemShopsMasterData(const Callback<>& known) {
    // `known` is copied into the callback and runs after the percentage is stored, so a caller
    // that reads the fee from inside it, as the selling popup's preview does, finds the new value.
    const auto keep = [this, known](const ItemShopsMasterDataResponseData& data) {
        _itemShopsFeePercent = data.fee_percent;
        known();
    };
    ShopAPApiHelper::GetItemShopsMasterData(Read(this, Reading::Silent, keep));
}

// Until the percentage has arrived it counts as 0, which gives no fee and the full price after it,
// so check `KnowsFee()` before showing either. At 5 percent, a price of 200 splits into 10 here
// and 190 in `GetPriceAfterFee`.
Decimal ShopController::GetFeePrice(const Decimal& price) const {
    return Share(price, _itemShopsFeePercent.value_or(0));
}

Decimal ShopController::GetPriceAfterFee(const Decimal& price) const {
    return Share(price, 100 - _itemShopsFeePercent.value_or(0));
}

// Deals

void ShopController::BuyItem(int itemId, const QString& name, const QString& currency, double price,
                             int amount, bool isItemBoost) {
    // The name and id must match the deed that the chosen branch runs later: "buy boosters" with
    // the listing, "deal" with the token. Testing before the question spares the player from
    // confirming a deal that may not begin.
    if (!m_deal.MayBegin({isItemBoost ? "buy boosters" : "deal", itemId})) return;
    const QString question =
        QString("You are about to buy %1 with %2%3 \nAre you sure?")
            .arg(RichText::Escape(name), NumberText(price), FunctionUtils::GetIconCurrency(currency));
    // The lambda holds copies of the arguments, so it doesn't depend on the caller's record still
    // being there when the player answers. A piece ignores `amount`.
    Ask(YesOrNo("Confirm", question),
        {this, [=, this] { isItemBoost ? BuyBooster(itemId, amount) : BuyPiece(itemId, currency, price); }});
}

void ShopController::BuyBooster(int listingId, int amount) {
    // The order names the listing and the amount but no price; the total in the question isn't
    // part of the request.
    const ParameterTable order{{"amount", amount}, {"shop_id", listingId}};
    m_deal.Run({.deed = Deed("buy boosters", listingId, Truths::OfBalances()).CostingEachTime(),
                .send = std::bind_front(ShopAPApiHelper::BuyItemBooster, order),
                .done =
                    [](const QByteArray&) {
                        GameApp::Instance()->LoadUserResource(false);
                        CloseAllAndShowMessage("Buy item successfully!");
                    },
                .refused = ShowUntitledRefusal,
                .known =
                    [listingId] {
                        ShowChangedShop();
                        Signals::Get<OnPurchaseInDoubt>().Dispatch(listingId);
                    }});
}

void ShopController::BuyPiece(int tokenId, const QString& currency, double price) {
    // The balance is checked before the popup closes, so a player who can't pay keeps the piece
    // open.
    if (const QString missing = Shortfall(currency, price); !missing.isEmpty())
        return ShowPopupNotEnoughCurrency(missing);
    ClosePopup(ScreenIds::ShopItemInformationPopup);
    Action::Steps steps = Transaction(ShopAPApiHelper::BuyItemNFT, currency == PaidInGame ? "" : "buyItemNFT",
                                      tokenId, currency, price);
    // Replaces the `Nothing` set by `Transaction`, which selling and cancelling keep. No question
    // is added here because `BuyItem` has already asked.
    steps.waiting = Action::BusyPopup;
    m_deal.Run(steps);
}

void ShopController::SellItem(int tokenId, const QString& name, const QString& currency,
                              const QString& price) {
    const Decimal asked = Decimal::FromText(price);  // "12." is no number in JSON
    Action::Steps steps = Transaction(ShopAPApiHelper::SellItemNFT, "sellItemNFT", tokenId, currency, asked);
    const QString coin = currency == "TALIN" ? PaidInGame : currency;  // a sale names it by its older code
    // Only the question uses `coin`. The steps above already hold `currency`, so a sale in TALIN
    // is shown as TALIN_NEW but sent as TALIN.
    steps.question = YesOrNo("Confirm", "You are about to sell " + RichText::Escape(name) + " with " +
                                            Texts::Coins(asked.ToDouble(), coin) + ". Are you sure?");
    m_deal.Run(steps);
}

void ShopController::CancelSellItem(int tokenId, const QString& name, const QString& currency, double price) {
    Action::Steps steps =
        Transaction(ShopAPApiHelper::CancelItemNFT, "cancelItemNFT", tokenId, currency, price);
    steps.question = Parting(YesOrNo("Confirm", "You want to cancel the sale of " + RichText::Escape(name) +
                                                    " on the shop. Are you sure?"));
    m_deal.Run(steps);
}

// Builds the steps common to buying, selling and cancelling a piece; callers may still change
// `waiting` or add a question before running them. All three use the deed "deal" with the token,
// the same pair that `BuyItem` tests.
Action::Steps ShopController::Transaction(Endpoint endpoint, const QString& walletAction, int tokenId,
                                          const QString& currency, const ParameterValue& price) {
    const ParameterTable terms{{"currency", currency}, {"price", price}, {"token_id", tokenId}};
    return {.deed = {"deal", tokenId, Truths::OfBalances()},
            .send = std::bind_front(endpoint, terms),
            .waiting = Action::Nothing,
            .wallet = WalletStep{walletAction, ShopAPApiHelper::CheckNonce},
            .done = [tokenId](const QByteArray&) { OnTransactionSuccess(tokenId); },
            .refused = ShowUntitledRefusal,
            .known = ShowChangedShop};
}

void ShopController::OnTransactionSuccess(int tokenId) {
    // The information and selling popups listen for this token and close themselves.
    Signals::Get<OnPieceTraded>().Dispatch(tokenId);
    ShowChangedShop();
}

void ShopController::ShowPopupNotEnoughCurrency(const QString& currency) {
    ShowSecondMessage({}, "You do not have enough " + FunctionUtils::GetIconCurrency(currency) +
                              "  to purchase\nthis item.");
}

}  // namespace Trovenna
