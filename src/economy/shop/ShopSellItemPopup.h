#pragma once

#include "engine/controls/DropDown.h"
#include "kit/AmountField.h"
#include "kit/item/ItemCard.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct ShopSellItemProperties : WindowProperties {
    ItemShopRecord itemRecord;
};

/// Asks for the coin and the price of a sale, and shows what the shop keeps of it.
class ShopSellItemPopup : public AWindowController<ShopSellItemProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void Preview();
    QString CoinIcon() const;
    void OnClickSell();

    ItemCard card{this, "card"};
    Text txtDescription{this, "txtDescription"};
    DropDown coin{this, "coin"};
    AmountField _ipfSellPrice{this, "_ipfSellPrice"};
    Text txtFee{this, "txtFee"};
    Text txtReceive{this, "txtReceive"};
    Button btnOffer{this, "btnOffer"};
    Button btnClose{this, "btnClose"};

    bool m_isLocked = false;  ///< a transaction is under way
};

}  // namespace Trovenna
