#pragma once

#include "economy/shop/ShopOffer.h"
#include "engine/controls/List.h"
#include "kit/item/ItemCard.h"
#include "ui/widgets/lists/ItemLists.h"

namespace Trovenna {

/// One cell of the shop's grid: an offer, or something that the player owns.
class ShopAPHorseItemInPoolElement : public Cell<ShopAPHorseItemScrollViewItemData> {
public:
    ItemCard card{this, "card"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<Item>& item) override;
};

}  // namespace Trovenna
