/*
 * Shows an ability and spreads its boosters over three slot buttons, counting those that add a
 * star.
 */
#include "kit/horse/AbilityWithAddDopingElement.h"

namespace Trovenna {

void AbilityWithAddDopingElement::Init(const HorseAbility& ability, const QList<BoostEquippedData>& boosts,
                                       BoostSlotType slotType, int horseId, bool forceTurnOffInteractable) {
    AbilityElement::Init(ability);
    int gained = 0;
    for (int position = 1; position <= MAX_ABILITY_LEVEL; ++position) {
        // Only the missing stars are offered: at level 1 positions 1 and 2 are, and 3 is turned
        // off. A booster at a position not offered is neither shown nor counted.
        const bool isOffered = position <= MAX_ABILITY_LEVEL - ability.level;
        DopingSlot slot{horseId, slotType, position};
        const auto boost = std::ranges::find(boosts, position, &BoostEquippedData::position);
        if (isOffered && boost != boosts.end()) slot.equipped = *boost;
        if (slot.equipped && slot.equipped->boost.BoostType() == BoostType::ABILITY) ++gained;
        btnAddDopings[position - 1].Init(slot, forceTurnOffInteractable || !isOffered);
    }
    greenStars.Init(gained);
}

}  // namespace Trovenna
