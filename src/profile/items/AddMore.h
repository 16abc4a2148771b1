#pragma once

#include "kit/PagedList.h"

namespace Trovenna {

/// Keeps the card that leads to the shop at the end of a list, page after page. It is the item without
/// `Data`.
template <class CellType>
void PutLast(PagedList<CellType>& list, const typename CellType::Item& addMore) {
    auto items = list.rows.GetItems();
    std::erase_if(items, [](const auto& item) { return !item->Data; });
    items.push_back(std::make_shared<typename CellType::Item>(addMore));
    list.rows.UpdateItems(std::move(items));
}

}  // namespace Trovenna
