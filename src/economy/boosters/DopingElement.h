#pragma once

#include "engine/controls/List.h"
#include "kit/item/ItemCard.h"
#include "routes/ItemSignals.h"
#include "ui/widgets/lists/ItemLists.h"

namespace Trovenna {

/// Every cell highlights itself, or not, by this stack's id.
struct ShowUIHighlightSignal : Signal<int> {};
/// The player has chosen this stack, or none.
struct OnSelectItemSignal : Signal<std::shared_ptr<BoostRecord>> {};

/// One stack of boosters in a list, or the last cell, which leads to the shop. Its looks are a DopingCard.
class DopingElement : public Cell<DopingItemData> {
public:
    ItemCard card{this, "card"};
    Button btnAddMore{this, "btnAddMore"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<DopingItemData>& item) override;
    void ShowUIHighlight(int id);

private:
    void OnClick();
    void ShowDetails() const;

    DopingItemData m_item;
};

}  // namespace Trovenna
