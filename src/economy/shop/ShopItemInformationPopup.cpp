/*
 * Shows one shop record and offers the actions that fit it. Setting the properties fills in the
 * details, owner and price, then picks the buttons by owner, branch and kind of item. Buying or
 * cancelling a piece goes straight to `ShopController`, while a booster's amount and a sale's
 * price are asked in a further popup. The popup closes itself when a trade of its token is
 * announced.
 */
#include "economy/shop/ShopItemInformationPopup.h"

#include "api/NetworkManager.h"
#include "base/FunctionUtils.h"
#include "base/StringUtils.h"
#include "economy/shop/ShopBuyItemPopup.h"
#include "economy/shop/ShopController.h"
#include "economy/shop/ShopSellItemPopup.h"
#include "routes/BalanceSignals.h"
#include "ui/ScreenIds.h"

namespace Trovenna {

namespace {

using enum ShopItemInformationSpace;

// Either field is enough: an id without a name counts as an owner, and so does a name with id 0.
bool HasOwner(const ItemShopRecord& record) {
    return record.owner.id != 0 || !record.owner.name.isEmpty();
}

}  // namespace

void ShopItemInformationPopup::AddListeners() {
    btnBuy.clicked.AddListener(this, &ShopItemInformationPopup::OnClickBuy);
    btnSell.clicked.AddListener(this, &ShopItemInformationPopup::OnClickSell);
    btnCancel.clicked.AddListener(this, &ShopItemInformationPopup::OnClickCancel);
    btnClose.clicked.AddListener(this, [this] { UI_Close(); });
    Signals::Get<OnPieceTraded>().AddListener(this, [this](int tokenId) {
        if (Properties().itemRecord.item.item_token == tokenId) UI_Close();
    });
    Signals::Get<OnSetInteractable>().AddListener(this, &ShopItemInformationPopup::SetInteractable);
}

void ShopItemInformationPopup::OnPropertiesSet() {
    const ItemShopRecord& record = Properties().itemRecord;
    if (IsBooster(record))
        item.Show(record.boost);
    else
        item.Show(record.item);
    // SYSTEM wins over whatever owner the record names. An owner with an id but no name is shown
    // by that empty name, not as "NULL".
    item.SetOwner(record.distributor == "SYSTEM" ? "System" : HasOwner(record) ? record.owner.name : "NULL");
    txtPrice.SetText(FunctionUtils::GetIconCurrency(record.currency) + "  " +
                     StringUtils::GetNumberFormat(record.price));
    txtPrice.SetShown(Properties().shopItemInformationSpace != Inventory);  // nothing has a price there
    ShowActions();
}

void ShopItemInformationPopup::ShowActions() {
    const ItemShopRecord& record = Properties().itemRecord;
    const ShopItemInformationSpace space = Properties().shopItemInformationSpace;
    // What the game itself sells has one, even where the server names none.
    const bool hasOwner = HasOwner(record) || record.distributor == "SYSTEM";
    // Without `hasOwner`, a record with owner id 0 would count as the player's own whenever
    // `user_id` is 0 too.
    const bool isOwn = hasOwner && record.owner.id == NetworkManager::Instance()->UserInfo().user_id;
    // The player's own armour gets Cancel in Buy or Selling and Sell in Inventory, never both. A
    // record with no owner that isn't from SYSTEM gets none of the three buttons.
    btnBuy.SetShown(hasOwner && !isOwn);
    btnCancel.SetShown(isOwn && (space == Buy || space == Selling));
    btnSell.SetShown(isOwn && space == Inventory && !IsBooster(record));
}

// Close is left out, so the popup can still be dismissed while the actions are locked.
void ShopItemInformationPopup::SetInteractable(bool interactable) {
    for (Button* button : {&btnBuy, &btnSell, &btnCancel}) button->SetInteractable(interactable);
}

void ShopItemInformationPopup::OnClickBuy() {
    const ItemShopRecord& record = Properties().itemRecord;
    // A piece is a single token, hence the amount of 1 and the token as id.
    if (!IsBooster(record))
        return ShopController::Instance()->BuyItem(record.item.item_token, record.item.name, record.currency,
                                                   record.price, 1, false);
    auto purchase = std::make_shared<ShopBuyItemProperties>();
    purchase->itemRecord = record;
    OpenPopup(ScreenIds::ShopBuyItemPopup, purchase, Opening::Over);
}

void ShopItemInformationPopup::OnClickSell() {
    auto sale = std::make_shared<ShopSellItemProperties>();
    sale->itemRecord = Properties().itemRecord;
    OpenPopup(ScreenIds::ShopSellItemPopup, sale, Opening::Over);
}

void ShopItemInformationPopup::OnClickCancel() {
    const ItemShopRecord& record = Properties().itemRecord;
    ShopController::Instance()->CancelSellItem(record.item.item_token, record.item.name, record.currency,
                                               record.price);
}

}  // namespace Trovenna
