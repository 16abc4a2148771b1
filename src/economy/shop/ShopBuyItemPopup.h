#pragma once

#include "engine/data/Decimal.h"
#include "kit/WholeAmountField.h"
#include "kit/item/ItemCard.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct ShopBuyItemProperties : WindowProperties {
    ItemShopRecord itemRecord;
};

/// Asks how many of a booster to buy: no more than the player may hold, and can pay.
class ShopBuyItemPopup : public AWindowController<ShopBuyItemProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void Begin();
    void CountHeld();
    void SetCap();
    void SetAmount(int amount);
    void ShowAmount(int amount);  ///< everywhere but in its field
    Decimal UnitPrice() const { return Decimal::FromDouble(Properties().itemRecord.price); }
    double TotalPrice() const { return (UnitPrice() * _amount).ToDouble(); }
    void OnClickBuy();

    ItemCard card{this, "card"};
    Text txtDescription{this, "txtDescription"};
    Text txtInfo{this, "txtInfo"};
    Text txtCurrency{this, "txtCurrency"};
    Text txtTotalCurrency{this, "txtTotalCurrency"};
    Text txtUnitPrice{this, "txtUnitPrice"};
    Text txtTotalPrice{this, "txtTotalPrice"};
    WholeAmountField inputAmount{this, "inputAmount"};
    Button btnAdd{this, "btnAdd"};
    Button btnMinus{this, "btnMinus"};
    Button btnMax{this, "btnMax"};
    Button btnBuyAmount{this, "btnBuyAmount"};
    Button btnClose{this, "btnClose"};
    Button btnRetry{this, "btnRetry"};  ///< counts what the player holds

    int _amount = 0;
    int _amountCanBuy = 0;
    std::optional<int> m_held;  ///< none until it has been read
    int m_opening = 0;          ///< the count of an earlier one is another booster's
};

}  // namespace Trovenna
