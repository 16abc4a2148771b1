/*
 * Shows which factors count in a race and explains each on a tap. The disabled marks are the only
 * state: Setup writes them and IsInForce reads them back for the tooltip. Icons, flags and enum
 * values are matched by position alone, so their orders must change together.
 */
#include "kit/race/RaceFactorConditions.h"

#include "engine/data/EnumNames.h"
#include "kit/Tooltip.h"

namespace Trovenna {

using Kind = RaceFactorConditionKind;

void RaceFactorConditions::Listen() {
    for (Factor& factor : factors) {
        factor.disabledMark.SetShown(false);
        // The kind is the icon's index in the array, fixed here, while IsInForce is asked at the
        // tap and so follows the latest Setup.
        factor.button.clicked.AddListener(this, [this, &factor, kind = Kind(&factor - factors)] {
            Tooltip::Show(factor.button, GetTooltipInfo(kind, IsInForce(kind)), GetTooltipTitle(kind));
        });
    }
}

void RaceFactorConditions::Setup(const RaceConditionsInfo& conditions) {
    const SpriteManager* sprites = SpriteManager::Instance();
    // Without sprites nothing is touched, and marks and icons stay as they were.
    if (!sprites) return;
    // Listed in the order of `factors`: conditions.weather is third and drives factors[2], the
    // icon named "Weather".
    const bool off[]{conditions.field,     conditions.distance, conditions.weather, conditions.characteristic,
                     conditions.attribute, conditions.doping,   conditions.armor,   conditions.skin};
    for (int i = 0; i < int(std::size(factors)); ++i) {
        Tooltip::HideFor(factors[i].button);  // it speaks of the race before
        factors[i].disabledMark.SetShown(off[i]);
        factors[i].icon.SetSprite(off[i] ? sprites->GetRaceFactorSprite_Disable(Kind(i))
                                         : sprites->GetRaceFactorSprite_Enable(Kind(i)));
    }
}

QString RaceFactorConditions::GetTooltipTitle(Kind kind) {
    return kind == Kind::Attribute ? "Bloodline" : EnumName(kind);
}

QString RaceFactorConditions::GetTooltipInfo(Kind kind, bool isEnableState) {
    const QString factor = kind == Kind::Doping ? "Dopping" : GetTooltipTitle(kind);
    // A kind that has no name gets no explanation, rather than a sentence without its subject.
    if (factor.isEmpty()) return {};
    return factor + (isEnableState ? " effect for the race is enabled.\nIt will affect the race logic."
                                   : " effect has been disabled.\nIt will not affect race logic.");
}

}  // namespace Trovenna
