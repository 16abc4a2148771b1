#pragma once

#include "engine/controls/List.h"
#include "kit/item/ItemCard.h"
#include "profile/items/ItemCardElementShorter.h"

namespace Trovenna {

struct ItemContext : ListContext {
    Ref<ItemCardElementShorter> Ghost;
};

/// An armour piece or a skin that the horse could wear, or the last card, which leads to the shop.
class ItemCardElement : public Cell<ItemData, ItemContext> {
public:
    ItemCard card{this, "card"};
    Button btnAddMore{this, "btnAddMore"};
    Draggable drag{this, "drag"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<ItemData>& item) override { InitData(*item); }
    void InitData(const ItemData& item);
    void HighlightCard(bool highlighted) { card.objSelected.SetShown(highlighted); }
    void SetNameWithMiddleEllipsis(const QString& name);

private:
    void ShowItem() const;
    void OpenShop() const;

    ItemData _data;
};

}  // namespace Trovenna
