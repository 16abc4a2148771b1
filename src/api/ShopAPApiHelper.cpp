/*
 * Turns each action of the shop into one ServerRequest with the signed-in player's headers. The
 * two Get functions use GET, the rest POST with a flat JSON body. Nothing is kept between calls;
 * the outcome goes to the callback.
 */
#include "api/ShopAPApiHelper.h"

#include "api/ServerRequest.h"

namespace Trovenna::ShopAPApiHelper {

void GetItemShops(const ParameterTable& param, const CallbackFor<ItemShopResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetItemShops).Query(param).Send(callback);
}

void GetItemShopsMasterData(const CallbackFor<ItemShopsMasterDataResponse>& callback) {
    ServerRequest(METHODE::GET, API::ApiGetItemShopsMasterData).Send(callback);
}

void BuyItemBooster(const ParameterTable& param, const DeedCallback& callback) {
    // A parameter with an empty text is left out of the body, and the text "12" goes out as the
    // number 12.
    ServerRequest(METHODE::POST, API::ApiBuyItemBooster).Body(param).Send(callback);
}

void BuyItemNFT(const ParameterTable& param, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiBuyItemNFT).Body(param).Send(callback);
}

void SellItemNFT(const ParameterTable& param, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiSellItemNFT).Body(param).Send(callback);
}

void CancelItemNFT(const ParameterTable& param, const DeedCallback& callback) {
    ServerRequest(METHODE::POST, API::ApiCancelItemNFT).Body(param).Send(callback);
}

void CheckNonce(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback) {
    // Goes out as POST like the deeds, but its callback takes a record of its own.
    ServerRequest(METHODE::POST, API::ApiShopCheckNonce).Body(param).Send(callback);
}

}  // namespace Trovenna::ShopAPApiHelper
