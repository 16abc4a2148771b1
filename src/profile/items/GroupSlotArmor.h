#pragma once

#include "engine/controls/DropZone.h"
#include "profile/items/EquipmentSlots.h"
#include "profile/items/ItemCardElementShorter.h"

namespace Trovenna {

/// The slots of the item window, which put items on the horse. Wherever a card is dropped on them, it goes to
/// the slot of its body part.
class GroupSlotArmor : public EquipmentSlots {
public:
    GroupSlotArmor(Control* window, const QString& name, ItemCardElementShorter& ghost);

    void InitUI(bool showSkin);  ///< the skin's slot, or the three of the armour
    void OnUseWeapon(const ItemData& card, bool showConfirmation);

private:
    void Wear(const ItemData& card);

    DropZone drop{this, "drop"};
};

}  // namespace Trovenna
