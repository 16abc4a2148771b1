#pragma once

#include "profile/items/EquipmentSlots.h"

namespace Trovenna {

/// The slots under the horse in its profile. A tap on an empty one offers what fits.
class ProfileEquipmentSlots : public EquipmentSlots {
public:
    ProfileEquipmentSlots(Component* window, const QString& name) : EquipmentSlots(window, name) {
        for (ItemSlotElement& slot : places) slot.SetEnableEmptyClick(true);
    }
};

}  // namespace Trovenna
