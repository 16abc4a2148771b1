#pragma once

#include "api/records/AccountRecords.h"
#include "api/records/ItemRecords.h"
#include "base/DSingleton.h"
#include "engine/data/ParameterTable.h"
#include "kit/Action.h"
#include "kit/Reading.h"

namespace Trovenna {

/// Something was bought, offered or taken back: the shop's lists are out of date.
struct OnShopChanged : Signal<> {};
/// This piece has changed hands, is on sale or no longer: what is open about it is over.
struct OnPieceTraded : Signal<int> {};
/// Boosters of this offer may have been bought without an answer.
struct OnPurchaseInDoubt : Signal<int> {};
/// An offer isn't as the player saw it.
struct OnOfferRefused : Signal<> {};

/// Does all business of the item shop, one deal at a time, and asks the player before each. Boosters are paid
/// in the game; armour and skins change hands by a transaction of the wallet.
class ShopController : public DSingleton<ShopController> {
public:
    // Lists, for a PagedList.
    static void GetItemShops(const ParameterTable& query, const CallbackFor<ItemShopResponse>& callback);
    static void GetInventoryBoostItem(const ParameterTable& query,
                                      const CallbackFor<BoostResponse>& callback);
    static void GetInventoryWeaponItem(const ParameterTable& query,
                                       const CallbackFor<WeaponResponse>& callback);

    // What the shop keeps of a sale.
    void GetItemShopsMasterData(const Callback<>& known = {});
    bool KnowsFee() const { return _itemShopsFeePercent.has_value(); }
    Decimal GetFeePrice(const Decimal& price) const;
    Decimal GetPriceAfterFee(const Decimal& price) const;

    /// `itemId` is the listing of a booster, or else the item's token; `price` is that of the whole amount.
    void BuyItem(int itemId, const QString& name, const QString& currency, double price, int amount,
                 bool isItemBoost);
    void SellItem(int tokenId, const QString& name, const QString& currency, const QString& price);
    void CancelSellItem(int tokenId, const QString& name, const QString& currency, double price);

    static void ShowPopupNotEnoughCurrency(const QString& currency);

    void OnStarted() override { GetItemShopsMasterData(); }

private:
    using Endpoint = void (*)(const ParameterTable&, const DeedCallback&);

    void BuyBooster(int listingId, int amount);
    void BuyPiece(int tokenId, const QString& currency, double price);
    static Action::Steps Transaction(Endpoint endpoint, const QString& walletAction, int tokenId,
                                     const QString& currency, const ParameterValue& price);
    static void OnTransactionSuccess(int tokenId);

    std::optional<double> _itemShopsFeePercent;
    Action m_deal{this};
};

}  // namespace Trovenna
