/*
 * Offers the shop's requests as free functions that return nothing: the outcome reaches the caller
 * through the callback, typed by its record for the queries and CheckNonce, and as a DeedCallback
 * for buying, selling and cancelling.
 */
#pragma once

#include "api/DeedCallback.h"
#include "api/records/AccountRecords.h"
#include "api/records/ItemRecords.h"
#include "engine/data/ParameterTable.h"

/// Requests of the item shop.
namespace Trovenna::ShopAPApiHelper {

void GetItemShops(const ParameterTable& param, const CallbackFor<ItemShopResponse>& callback);
void GetItemShopsMasterData(const CallbackFor<ItemShopsMasterDataResponse>& callback);
void BuyItemBooster(const ParameterTable& param, const DeedCallback& callback);
void BuyItemNFT(const ParameterTable& param, const DeedCallback& callback);
void SellItemNFT(const ParameterTable& param, const DeedCallback& callback);
void CancelItemNFT(const ParameterTable& param, const DeedCallback& callback);
void CheckNonce(const ParameterTable& param, const CallbackFor<CheckNonceResponse>& callback);

}  // namespace Trovenna::ShopAPApiHelper
