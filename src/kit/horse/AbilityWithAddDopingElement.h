#pragma once

#include "kit/horse/AbilityElement.h"
#include "kit/horse/ButtonAddDoping.h"

namespace Trovenna {

/// An ability with a slot for each star that it lacks.
class AbilityWithAddDopingElement : public AbilityElement {
public:
    static constexpr int MAX_ABILITY_LEVEL = 3;

    using AbilityElement::AbilityElement;

    GroupStarElement greenStars{this, "greenStars", Optional};  ///< those that boosters add to the level
    ButtonAddDoping btnAddDopings[MAX_ABILITY_LEVEL]{{this, "slot1"}, {this, "slot2"}, {this, "slot3"}};

    void Init(const HorseAbility& ability, const QList<BoostEquippedData>& boosts, BoostSlotType slotType,
              int horseId, bool forceTurnOffInteractable);
};

}  // namespace Trovenna
