/*
 * Lets the player choose how many boosters to buy from one offer, within the stack limit and the
 * balance. Begin resets the popup and asks how many are already held; the answer sets m_held, from
 * which SetCap works out _amountCanBuy. SetAmount and ShowAmount then keep the amount, the total
 * and the buttons in step. Until the answer is there, m_held is empty and buying stays disabled.
 */
#include "economy/shop/ShopBuyItemPopup.h"

#include "base/FunctionUtils.h"
#include "core/GameApp.h"
#include "economy/items/ItemController.h"
#include "economy/shop/ShopController.h"
#include "engine/data/NumberText.h"

namespace Trovenna {

namespace {
constexpr int LargestStack = 999;
}

void ShopBuyItemPopup::AddListeners() {
    card.button.SetInteractable(false);
    // Nine digits reach 999999999 at most, which still fits the int that the amount is cast to.
    inputAmount.mostDigits = 9;
    // Before the count is known the field has no real cap, so the player can type already; SetCap
    // lowers the amount later if needed.
    inputAmount.cap = [this] { return m_held ? _amountCanBuy : INT_MAX; };
    inputAmount.edited.AddListener(this, [this](double amount) {
        if (m_held && _amountCanBuy == 0) return SetAmount(0);
        ShowAmount(int(amount));
    });
    btnAdd.clicked.AddListener(this, [this] { SetAmount(_amount + 1); });
    btnMinus.clicked.AddListener(this, [this] { SetAmount(_amount - 1); });
    btnMax.clicked.AddListener(this, [this] { SetAmount(_amountCanBuy); });
    btnBuyAmount.clicked.AddListener(this, &ShopBuyItemPopup::OnClickBuy);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    btnRetry.clicked.AddListener(this, &ShopBuyItemPopup::CountHeld);
    Signals::Get<UpdateInGameTokenUISignal>().AddListener(this, &ShopBuyItemPopup::SetCap);
    Signals::Get<OnPurchaseInDoubt>().AddListener(this, [this](int offer) {
        // The purchase may have changed the number held, so everything is counted anew.
        if (IsOpen() && Properties().itemRecord.id == offer) Begin();
    });
}

void ShopBuyItemPopup::OnPropertiesSet() {
    if (!IsBack()) Begin();
}

void ShopBuyItemPopup::Begin() {
    const ItemShopRecord& offer = Properties().itemRecord;
    card.Init(offer.boost);
    txtDescription.SetText("You are about to buy " + RichText::Escape(offer.boost.name) + " from the shop.");
    for (Text* coin : {&txtCurrency, &txtTotalCurrency})
        coin->SetText(FunctionUtils::GetIconCurrency(offer.currency));
    txtUnitPrice.SetText(NumberText(offer.price));
    _amountCanBuy = 0;
    SetAmount(0);
    CountHeld();
}

void ShopBuyItemPopup::CountHeld() {
    m_held.reset();
    txtInfo.SetText({});
    btnRetry.SetShown(false);
    // Each request gets a new number, and an answer with an older one is ignored. This capture
    // raises m_opening, so it must stay ahead of offerRetry, which copies the raised number.
    const auto cap = [this, opening = ++m_opening](int held) {
        if (opening != m_opening) return;
        m_held = held;
        SetCap();
    };
    const auto offerRetry = [this, opening = m_opening] {
        if (opening != m_opening) return;
        txtInfo.SetText("The number that you already have could not be read.");
        btnRetry.SetShown(true);
    };
    ItemController::Instance()->GetAmountBoost(Properties().itemRecord.boost.id, {this, cap},
                                               {this, offerRetry});
}

void ShopBuyItemPopup::SetCap() {
    // A balance update can call this before the count has arrived.
    if (!m_held) return;
    txtInfo.SetText({});
    const QString& currency = Properties().itemRecord.currency;
    const Decimal balance = Decimal::FromDouble(GameApp::Instance()->GetResourcesAmount(currency));
    // Holding 990 leaves room for 9; holding more than 999 gives 0, not a negative number.
    _amountCanBuy = std::clamp(LargestStack - *m_held, 0, LargestStack);
    if (_amountCanBuy == 0) {
        txtInfo.SetText("Your item has reached its limit.\nYou must use them before purchasing more.");
    } else if (balance < UnitPrice() * _amountCanBuy) {
        // With room for 9, a balance of 25 and a price of 10, 25 is less than 90, so the cap drops
        // to 2.
        _amountCanBuy = std::max(0, int((balance / UnitPrice()).Floor(0).ToDouble()));
        if (_amountCanBuy == 0)
            txtInfo.SetText("You do not have enough " + txtCurrency.GetText() + " to purchase this item");
    }
    if (_amount > _amountCanBuy) return SetAmount(_amountCanBuy);
    ShowAmount(_amount);  // the text stays as typed
}

void ShopBuyItemPopup::SetAmount(int amount) {
    ShowAmount(std::clamp(amount, 0, _amountCanBuy));
    // Zero leaves the field empty, and the silent change keeps the edited listener from running
    // again.
    inputAmount.SetTextSilently(_amount > 0 ? QString::number(_amount) : QString());
}

void ShopBuyItemPopup::ShowAmount(int amount) {
    _amount = amount;
    txtTotalPrice.SetText(NumberText(TotalPrice()));
    btnAdd.SetInteractable(_amount < _amountCanBuy);
    btnMax.SetInteractable(_amount < _amountCanBuy);
    // An amount can be typed before the count is known, so being above 0 isn't enough to enable
    // these buttons.
    btnMinus.SetInteractable(m_held && _amount > 0);
    btnBuyAmount.SetInteractable(m_held && _amount > 0);
}

void ShopBuyItemPopup::OnClickBuy() {
    const ItemShopRecord& offer = Properties().itemRecord;
    ShopController::Instance()->BuyItem(offer.id, offer.boost.name, offer.currency, TotalPrice(), _amount,
                                        true);
}

}  // namespace Trovenna
