#pragma once

#include "economy/items/ItemDetails.h"
#include "economy/shop/ShopOffer.h"
#include "engine/controls/Button.h"
#include "ui/frame/AWindowController.h"

namespace Trovenna {

struct ShopItemInformationProperties : WindowProperties {
    ItemShopRecord itemRecord;
    ShopItemInformationSpace shopItemInformationSpace = ShopItemInformationSpace::None;
};

/// One record of the shop, with what fits its place and its owner: to buy it, to sell it or to take it back.
class ShopItemInformationPopup : public AWindowController<ShopItemInformationProperties> {
private:
    void AddListeners() override;
    void OnPropertiesSet() override;
    void ShowActions();
    void SetInteractable(bool interactable);
    void OnClickBuy();
    void OnClickSell();
    void OnClickCancel();

    ItemDetails item{this, "item"};
    Text txtPrice{this, "txtPrice"};
    Button btnBuy{this, "btnBuy"};
    Button btnSell{this, "btnSell"};
    Button btnCancel{this, "btnCancel"};
    Button btnClose{this, "btnClose"};
};

}  // namespace Trovenna
