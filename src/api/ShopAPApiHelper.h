#pragma once

#include "api/RequestCallback.h"
#include "engine/data/ParameterTable.h"

/// Requests of the item shop.
namespace Trovenna::ShopAPApiHelper {

/// ItemShopResponse
void GetItemShops(const ParameterTable& param, const RequestCallback& callback);
/// ItemShopsMasterDataResponse
void GetItemShopsMasterData(const RequestCallback& callback);
void BuyItemBooster(const ParameterTable& param, const RequestCallback& callback);
/// TransactionRespone
void BuyItemNFT(const ParameterTable& param, const RequestCallback& callback);
/// TransactionRespone
void SellItemNFT(const ParameterTable& param, const RequestCallback& callback);
/// TransactionRespone
void CancelItemNFT(const ParameterTable& param, const RequestCallback& callback);
/// CheckNonceResponse
void CheckNonce(const ParameterTable& param, const RequestCallback& callback);

}  // namespace Trovenna::ShopAPApiHelper
