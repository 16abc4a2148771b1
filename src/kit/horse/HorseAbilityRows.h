#pragma once

#include "kit/horse/AbilityWithAddDopingElement.h"

namespace Trovenna {

/// All abilities of a horse with their doping slots, and its extra slot.
class HorseAbilityRows : public Control {
public:
    using Control::Control;

    AbilityWithAddDopingElement m_abilityElements[5]{
        {this, "row1"}, {this, "row2"}, {this, "row3"}, {this, "row4"}, {this, "row5"}};
    BoostItemPlus itemPlus{this, "itemPlus"};

    enum Order { Sorted, AsTheServerHasThem };
    /// Abilities beyond the rows are left out.
    void Init(const HorseDetailData& horse, bool forceTurnOffInteractable, Order order = Sorted);
};

}  // namespace Trovenna
