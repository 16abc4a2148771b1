#pragma once

#include "api/records/ItemRecords.h"

namespace Trovenna {

/// In which branch of the shop a record is shown.
enum class ShopItemInformationSpace { None, Buy, Inventory, Selling };

inline bool IsBooster(const ItemShopRecord& record) {
    return !record.boost.boost_type.isEmpty();
}

inline const IItemData& ItemOf(const ItemShopRecord& record) {
    return IsBooster(record) ? static_cast<const IItemData&>(record.boost) : record.item;
}

}  // namespace Trovenna
