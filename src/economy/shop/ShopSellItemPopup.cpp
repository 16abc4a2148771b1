/*
 * Takes a coin and a price for one piece and hands both to `ShopController::SellItem`. Changes of
 * coin, price or lock, and the arrival of the fee, all lead to `Preview`, which works out the
 * button and both amounts afresh from the current state.
 */
#include "economy/shop/ShopSellItemPopup.h"

#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "economy/shop/ShopController.h"
#include "engine/Log.h"
#include "routes/BalanceSignals.h"

namespace Trovenna {

namespace {
// The order is that of the drop-down's options: the chosen index picks an icon here, and
// `GetStringCoin` turns the icon into the currency.
constexpr const char* CoinIcons[] = {"<sprite=3>", "<sprite=1>"};
}

void ShopSellItemPopup::AddListeners() {
    card.button.SetInteractable(false);
    for (const char* icon : CoinIcons) coin.AddOption({FunctionUtils::GetStringCoin(icon)});
    coin.changed.AddListener(this, [this](int) { Preview(); });
    _ipfSellPrice.takesPastes = false;
    _ipfSellPrice.mostDigits = 15;
    _ipfSellPrice.edited.AddListener(this, [this](double) { Preview(); });
    btnOffer.clicked.AddListener(this, &ShopSellItemPopup::OnClickSell);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<OnPieceTraded>().AddListener(this, [this](int tokenId) {
        if (Properties().itemRecord.item.item_token == tokenId) UI_Close();
    });
    Signals::Get<OnSetInteractable>().AddListener(this, [this](bool interactable) {
        m_isLocked = !interactable;
        Preview();
    });
}

void ShopSellItemPopup::OnPropertiesSet() {
    // When `IsBack()` holds, the coin and the typed price stay as they were.
    if (IsBack()) return;
    ShopController& shop = *ShopController::Instance();
    if (!shop.KnowsFee()) shop.GetItemShopsMasterData({this, &ShopSellItemPopup::Preview});
    const WeaponData& piece = Properties().itemRecord.item;
    card.Init(piece);
    txtDescription.SetText("You are about to sell " + RichText::Escape(piece.name) + " on the shop");
    coin.SetValueSilently(0);
    _ipfSellPrice.SetTextSilently({});
    Preview();
}

void ShopSellItemPopup::Preview() {
    const QString typed = _ipfSellPrice.Number();
    // Offering doesn't wait for the fee. While it is unknown both amounts stay blank, and the
    // request made in `OnPropertiesSet` calls this method again once it has arrived.
    btnOffer.SetInteractable(!typed.isEmpty() && !m_isLocked);
    txtFee.SetText({});
    txtReceive.SetText({});
    if (typed.isEmpty()) return;
    const ShopController& shop = *ShopController::Instance();
    if (!shop.KnowsFee()) return;
    const Decimal price = Decimal::FromText(typed);
    txtFee.SetText(StringUtils::GetNumberFormatDecimal(shop.GetFeePrice(price)) + "  " + CoinIcon());
    txtReceive.SetText(StringUtils::GetNumberFormatDecimal(shop.GetPriceAfterFee(price)) + "  " + CoinIcon());
}

QString ShopSellItemPopup::CoinIcon() const {
    // A negative value would index before the array, so it falls back to the first icon.
    return CoinIcons[std::max(0, coin.Value())];
}

void ShopSellItemPopup::OnClickSell() {
    const QString price = _ipfSellPrice.Number();
    Log::Line("_ipfSellPrice.text " + price);
    const WeaponData& piece = Properties().itemRecord.item;
    ShopController::Instance()->SellItem(piece.item_token, piece.name,
                                         FunctionUtils::GetStringCoin(CoinIcon()), price);
}

}  // namespace Trovenna
