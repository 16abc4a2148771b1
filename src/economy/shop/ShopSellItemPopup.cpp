#include "economy/shop/ShopSellItemPopup.h"

#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "economy/shop/SalePrice.h"
#include "economy/shop/ShopController.h"
#include "engine/Log.h"
#include "routes/BalanceSignals.h"

namespace Trovenna {

namespace {
constexpr const char* CoinIcons[] = {"<sprite=3>", "<sprite=1>"};
}

void ShopSellItemPopup::AddListeners() {
    card.button.SetInteractable(false);
    for (const char* icon : CoinIcons) coin.AddOption({FunctionUtils::GetStringCoin(icon)});
    coin.changed.AddListener(this, [this](int) { Preview(); });
    _ipfSellPrice.changed.AddListener(
        this, [this](const QString& typed) { SetPrice(CorrectSalePrice(_lastValue, typed)); });
    btnOffer.clicked.AddListener(this, &ShopSellItemPopup::OnClickSell);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<OnSetInteractable>().AddListener(this, [this](bool interactable) {
        m_isLocked = !interactable;
        Preview();
    });
}

void ShopSellItemPopup::OnPropertiesSet() {
    if (IsBack()) return;
    ShopController& shop = *ShopController::Instance();
    if (!shop.KnowsFee()) shop.GetItemShopsMasterData({this, &ShopSellItemPopup::Preview});
    const WeaponData& piece = Properties().itemRecord.item;
    card.Init(piece);
    txtDescription.SetText("You are about to sell " + RichText::Escape(piece.name) + " on the shop");
    coin.SetValueSilently(0);
    SetPrice({});
}

void ShopSellItemPopup::SetPrice(const QString& price) {
    _lastValue = price;
    _ipfSellPrice.SetTextSilently(price);
    Preview();
}

void ShopSellItemPopup::Preview() {
    btnOffer.SetInteractable(!_lastValue.isEmpty() && !m_isLocked);
    txtFee.SetText({});
    txtReceive.SetText({});
    if (_lastValue.isEmpty()) return;
    const ShopController& shop = *ShopController::Instance();
    if (!shop.KnowsFee()) return;
    const Decimal price = Decimal::FromText(_lastValue);
    txtFee.SetText(StringUtils::GetNumberFormatDecimal(shop.GetFeePrice(price)) + "  " + CoinIcon());
    txtReceive.SetText(StringUtils::GetNumberFormatDecimal(shop.GetPriceAfterFee(price)) + "  " + CoinIcon());
}

QString ShopSellItemPopup::CoinIcon() const {
    return CoinIcons[std::max(0, coin.Value())];
}

void ShopSellItemPopup::OnClickSell() {
    Log::Line("_ipfSellPrice.text " + _lastValue);
    const WeaponData& piece = Properties().itemRecord.item;
    ShopController::Instance()->SellItem(piece.item_token, piece.name,
                                         FunctionUtils::GetStringCoin(CoinIcon()), _lastValue);
}

}  // namespace Trovenna
