/*
 * Fills an ability row and sorts abilities for display; the upper-cased name picks both sprite and
 * icon kind, so "Turf" becomes TURF and counts as a field type.
 */
#include "kit/horse/AbilityElement.h"

#include "content/SpriteManager.h"

namespace Trovenna {

void AbilityElement::Init(const HorseAbility& data) {
    const QString key = data.name_en.toUpper();
    m_textName.SetText(data.name_en);
    m_starsT.Init(data.level);
    horseAbilityIcon.Init(
        SpriteManager::Instance()->GetHorseAbilitySprite(key), key,
        IsFieldTypeAbility(key) ? HorseAbilityIconKind::FIELD_TYPE : HorseAbilityIconKind::DISTANCE);
}

QList<HorseAbility> SortedAbilities(QList<HorseAbility> abilities) {
    // Highest id first; equal ids keep the order they came in. The list is a copy, so the caller's
    // stays as it was.
    std::stable_sort(abilities.begin(), abilities.end(),
                     [](const auto& a, const auto& b) { return a.id > b.id; });
    return abilities;
}

}  // namespace Trovenna
