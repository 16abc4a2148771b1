#pragma once

#include "engine/controls/List.h"
#include "kit/item/ItemCard.h"
#include "ui/widgets/lists/ItemLists.h"

namespace Trovenna {

/// An armour piece, a booster or a ticket that the player owns. What a tap does is the grid's business.
class ProfileItemCardElement : public Cell<ProfileItemData> {
public:
    static bool IsSame(const ProfileItemData& before, const ProfileItemData& now);

    ItemCard card{this, "card"};

    void OnCreated() override;
    void UpdateContent(const std::shared_ptr<ProfileItemData>& item) override;

private:
    void RenderWeapon(IItemData weapon);
    void RenderStack(IItemData item, int amount);
};

}  // namespace Trovenna
